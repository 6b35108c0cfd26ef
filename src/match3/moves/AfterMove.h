#pragma once

#include <concepts>
#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/Routine.h"
#include "match3/board/BusyCounter.h"

namespace match3 {

// In which order things happen by themselves once the player has moved.
enum class Turn {
    SetOff,  // what the move itself has set off: a shell that bursts, a rainbow from the bottle
    Belts,
    Walkers,
    Lizards,
    Spreading,  // honey, blankets
    Spawners,
    NextPart  // the level goes on with more cells
};

// What it means for a job that several moves were made before its turn.
enum class Moves {
    Each,        // it runs once for each; from the first one on the player waits for it
    EachInTime,  // it runs once for each, as soon as the player leaves it time
    Together,    // it runs once for all of them
    OnlyNewest   // the same, and one that is made while it runs lets it begin anew
};

// Runs what the board does by itself after a move, one thing after the other. A mechanic is only
// its job:
//
//     void HoneyMiniLogic::Initialize(const FieldData& data) {
//         LevelMiniLogic::Initialize(data);
//         AfterMove::Always(*this, Turn::Spreading, Moves::EachInTime, &HoneyMiniLogic::Spread);
//     }
//
// Before each job the board comes to rest. While it runs the player waits, nothing falls and
// nothing matches; what comes of it does so before the next job. Things of one class have their
// turn together: all belts of a board move at once.
//
// A job never waits for the board: that waits for the job.
class AfterMove : public engine::Component {
    REFLECTED(engine::Component)

    // After each move, for as long as the mechanic is there. Not after the last one, nor once the
    // level is won.
    template <std::derived_from<engine::Component> T, class Base>
    static void Always(T& mechanic, Turn turn, Moves moves, engine::Routine (Base::*job)()) {
        main->jobs.push_back(MakeJob(mechanic, turn, moves, job, true));
    }

    // Once, as soon as it has its turn: what a hit has set off. Also after the last move, for it
    // may still win the level. A thing that is hit again before its turn doesn't act twice.
    template <std::derived_from<engine::Component> T, class Base>
    static void Once(T& thing, engine::Routine (Base::*job)(), Turn turn = Turn::SetOff) {
        main->Add(MakeJob(thing, turn, Moves::Together, job, false));
    }

    void WhenCreated() override;

private:
    struct Job {
        engine::Ref<engine::Component> owner;
        Turn turn;
        Moves moves;
        std::function<engine::Routine()> run;
        bool always;

        const char* Name() const { return owner->GetType().shortName.c_str(); }
    };
    using SharedJob = std::shared_ptr<const Job>;

    // A job that waits for its turn, or has it.
    struct Due {
        SharedJob job;
        BusyHold processing;  // the level doesn't end before
        BusyHold input;
        engine::RoutineHandle routine;
    };

    template <class T, class Base>
    static SharedJob MakeJob(T& owner, Turn turn, Moves moves, engine::Routine (Base::*job)(),
                             bool always) {
        auto run = [owner = engine::Ref(&owner), job] { return ((*owner).*job)(); };
        return std::make_shared<Job>(Job{&owner, turn, moves, run, always});
    }

    static bool IsCalm();
    void MovesChanged(int before, int now);
    void Add(SharedJob job);
    bool IsWaiting(const SharedJob& job) const;
    void DropVain();
    std::vector<Due> TakeNext();
    engine::Routine Work();

    static inline engine::Ref<AfterMove> main;

    std::vector<SharedJob> jobs;  // that run after each move
    std::vector<Due> waiting;
    std::vector<Due> running;
    engine::RoutineHandle work;
};

}  // namespace match3
