#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/Routine.h"

namespace engine {

// A chain of routines of which each waits for the next: only the last one runs or waits for
// something.
struct Strand {
    RoutineFrame* top = nullptr;
    Wait wait;
    std::int64_t began = 0;      // the step in which it started to wait
    std::int64_t beganGame = 0;  // the same in steps of game time
    bool waitsForOther = false;  // for a routine of another strand
    Ref<RoutineFrame> other;
    bool begunAtEnd = false;  // of the step: an EndOfStep begun there means the next step's
};

// Runs all routines, in the order in which they were started.
class Routines {
public:
    ~Routines();

    RoutineHandle Start(RoutineFrame* frame);

    // Two moments of each step.
    void Resume();
    void ResumeAtEnd();

    void Stop(RoutineFrame* frame);
    void StopAllOf(const Component& owner);

    static Routines& Current();

private:
    using Which = std::function<bool(const RoutineFrame&)>;

    void ResumeDue();
    bool IsDue(Strand& strand) const;
    void Run(Strand& strand);
    void End(RoutineFrame& frame);
    void StopWhere(const Which& which);
    void Cut(Strand& strand, const Which& which);
    Strand& NewStrand(RoutineFrame* top);

    std::vector<std::unique_ptr<Strand>> strands;
    bool endOfStep = false;
};

}  // namespace engine
