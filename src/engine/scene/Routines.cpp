#include "engine/scene/Routines.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

bool MayRun(const RoutineFrame& frame) {
    return !frame.owned || (frame.owner && frame.owner->Object().IsActive());
}

bool WaitsForEnd(const Strand& strand) {
    return strand.wait.kind == Wait::Kind::EndOfStep && !strand.waitsForOther;
}

// Frees the routine with everything that it holds.
void FreeRoutine(RoutineFrame& frame) {
    frame.code.destroy();
}

}  // namespace

Routines& Routines::Current() {
    return World::Current().GetRoutines();
}

Routines::~Routines() {
    for (auto& strand : strands) {
        while (RoutineFrame* frame = strand->top) {
            strand->top = frame->caller;
            FreeRoutine(*frame);
        }
    }
}

RoutineHandle Routines::Start(RoutineFrame* frame) {
    if (!MayRun(*frame)) {
        Log::Warning("A routine was started on {0}, which is off",
                     frame->owner ? frame->owner->Object().Path() : "something that is gone");
        FreeRoutine(*frame);
        return {};
    }
    RoutineHandle handle(frame);
    Run(NewStrand(frame));
    return handle;
}

Strand& Routines::NewStrand(RoutineFrame* top) {
    Strand& strand = *strands.emplace_back(std::make_unique<Strand>());
    strand.top = top;
    for (RoutineFrame* frame = top; frame; frame = frame->caller) {
        frame->strand = &strand;
    }
    return strand;
}

void Routines::Resume() {
    ResumeDue();
}

void Routines::ResumeAtEnd() {
    bool anyWaits = false, anyIsOver = false;
    for (const auto& strand : strands) {
        anyWaits |= WaitsForEnd(*strand);
        anyIsOver |= !strand->top;
    }
    if (anyWaits) {
        endOfStep = true;
        ResumeDue();
        endOfStep = false;
    }
    if (anyWaits || anyIsOver) {
        std::erase_if(strands, [](const auto& strand) { return !strand->top; });
    }
}

// Those that start meanwhile are looked at too, but never have a wait that is over already.
void Routines::ResumeDue() {
    for (std::size_t i = 0; i < strands.size(); ++i) {
        Strand& strand = *strands[i];
        if (strand.top && !strand.top->running && IsDue(strand)) {
            Run(strand);
        }
    }
}

bool Routines::IsDue(Strand& strand) const {
    bool endWait = WaitsForEnd(strand);
    if (endWait != endOfStep) {
        return false;
    }
    if (endWait) {
        return !strand.begunAtEnd || strand.began < Time::Step();
    }
    if (strand.began == Time::Step()) {
        return false;
    }
    if (strand.waitsForOther) {
        return !strand.other;
    }
    switch (strand.wait.kind) {
        case Wait::Kind::GameTime:
            return Time::GameStep() > strand.beganGame &&
                   Time::GameStep() >= strand.beganGame + strand.wait.steps;
        case Wait::Kind::Condition:
            try {
                return strand.wait.over();
            } catch (const std::exception& error) {
                Log::Error("A condition that a routine waits for failed: {0}", error.what());
                return true;
            }
        default:
            return Time::Step() >= strand.began + strand.wait.steps;
    }
}

// Goes up and down the chain until its last routine waits or none is left. No recursion, however
// deeply routines call each other.
void Routines::Run(Strand& strand) {
    while (RoutineFrame* frame = strand.top) {
        strand.wait = {};
        strand.waitsForOther = false;
        if (!MayRun(*frame)) {
            frame->stopped = true;
        } else {
            frame->running = true;
            frame->code.resume();
            frame->running = false;
        }
        bool called = strand.top != frame && !frame->stopped;
        if (called) {
            continue;
        }
        if (frame->stopped || frame->code.done()) {
            bool wasStopped = frame->stopped;
            if (strand.top != frame) {  // it called another in its last moment
                FreeRoutine(*strand.top);
            }
            strand.top = frame->caller;
            End(*frame);
            if (wasStopped && strand.top) {
                break;  // the caller goes on in the next step
            }
            continue;
        }
        break;
    }
    strand.began = Time::Step();
    strand.beganGame = Time::GameStep();
    strand.begunAtEnd = endOfStep;
}

void Routines::End(RoutineFrame& frame) {
    std::vector<Strand*> waiting;
    if (frame.awaited && !frame.stopped) {
        for (auto& strand : strands) {
            if (strand->waitsForOther && strand->other == &frame) {
                waiting.push_back(strand.get());
            }
        }
    }
    FreeRoutine(frame);
    for (Strand* strand : waiting) {
        if (strand->top) {
            Run(*strand);
        }
    }
}

void Routines::Stop(RoutineFrame* frame) {
    StopWhere([frame](const RoutineFrame& other) { return &other == frame; });
}

// Asked for every component that ends, and hardly any has a routine.
void Routines::StopAllOf(const Component& owner) {
    auto isHers = [&owner](const RoutineFrame& frame) {
        return frame.owned && (!frame.owner || frame.owner.Get() == &owner);
    };
    auto hasHers = [&isHers](const auto& strand) {
        const RoutineFrame* frame = strand->top;
        while (frame && !isHers(*frame)) {
            frame = frame->caller;
        }
        return frame != nullptr;
    };
    if (std::ranges::any_of(strands, hasHers)) {
        StopWhere(isHers);
    }
}

void Routines::StopWhere(const Which& which) {
    for (std::size_t i = 0, count = strands.size(); i < count; ++i) {
        Cut(*strands[i], which);
    }
}

// Takes routines out of the middle of a chain. Whoever waited for one of them goes on in the next
// step; what one of them waited for goes on by itself.
void Routines::Cut(Strand& strand, const Which& which) {
    RoutineFrame* above = nullptr;  // the nearest one left that the frame at hand called
    for (RoutineFrame* frame = strand.top; frame;) {
        RoutineFrame* caller = frame->caller;
        if (!which(*frame)) {
            above = frame;
        } else if (frame->running) {
            frame->stopped = true;
            above = frame;
        } else {
            if (above) {
                above->caller = nullptr;
            }
            if (frame == strand.top) {
                strand.top = caller;
                strand.wait = {};
                strand.waitsForOther = false;
                strand.began = Time::Step();
            } else if (caller) {
                NewStrand(caller).began = Time::Step();
            }
            bool split = above != nullptr;
            FreeRoutine(*frame);
            if (split && caller) {
                Cut(*caller->strand, which);
                return;
            }
        }
        frame = caller;
    }
}

}  // namespace engine
