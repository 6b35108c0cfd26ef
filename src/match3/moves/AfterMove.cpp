#include "match3/moves/AfterMove.h"

#include <algorithm>

#include "match3/board/Utils.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(AfterMove)

void AfterMove::WhenCreated() {
    main = this;
    SessionAssistant::OnMovesCountWasChanged.Add(this, &AfterMove::MovesChanged);
}

// Whoever gives the player another number of moves makes none.
void AfterMove::MovesChanged(int before, int now) {
    if (now != before - 1) {
        return;
    }
    std::erase_if(jobs, [](const SharedJob& job) { return !job->owner; });
    for (const SharedJob& job : jobs) {
        Add(job);
    }
}

void AfterMove::Add(SharedJob job) {
    const bool isForEach = job->moves == Moves::Each || job->moves == Moves::EachInTime;
    if (!isForEach && IsWaiting(job)) {
        return;
    }
    for (Due& one : running) {
        if (one.job == job && job->moves == Moves::OnlyNewest) {
            one.routine.Stop();
        }
    }
    waiting.push_back({job, SessionAssistant::processing.Take(job->Name())});
    if (job->moves == Moves::Each) {
        waiting.back().input = SessionAssistant::inputLock.Take(job->Name());
    }
    if (!work.IsRunning()) {
        work = Work().Start();
    }
}

bool AfterMove::IsWaiting(const SharedJob& job) const {
    return std::ranges::any_of(waiting, [&job](const Due& due) {
        const Job& one = *due.job;
        return due.job == job || (!one.always && !job->always && one.turn == job->turn &&
                                  one.owner.Get() == job->owner.Get());
    });
}

// --- one after the other

bool AfterMove::IsCalm() {
    return SessionAssistant::CanIWaitAndShow() && SessionAssistant::collapsing == 0;
}

engine::Routine AfterMove::Work() {
    constexpr float Rest = 0.2f;
    while (!waiting.empty()) {
        co_await Utils::WaitFor(&IsCalm, Rest);
        running = TakeNext();
        if (running.empty()) {
            continue;
        }
        const char* who = running[0].job->Name();
        BusyHold input = SessionAssistant::inputLock.Take(who);
        BusyHold animate = SessionAssistant::animate.Take(who);
        BusyHold matching = SessionAssistant::matching.Take(who);
        for (Due& one : running) {
            one.routine = one.job->run().Start();
        }
        co_await engine::While([this] {
            return std::ranges::any_of(running, &engine::RoutineHandle::IsRunning, &Due::routine);
        });
        running.clear();
    }
}

void AfterMove::DropVain() {
    const LevelLogic* level = SessionAssistant::Logic();  // null on a board that is only edited
    const bool isOver = !level || level->IsFinished() || level->MovesCount() < 1;
    std::erase_if(waiting, [isOver](const Due& one) {
        const engine::Ref<engine::Component>& owner = one.job->owner;
        return !owner || !owner->Object().IsActive() || (isOver && one.job->always);
    });
}

// The earliest turn, and of that all things of one class: each once.
std::vector<AfterMove::Due> AfterMove::TakeNext() {
    DropVain();
    std::vector<Due> next;
    auto first =
        std::ranges::min_element(waiting, {}, [](const Due& one) { return one.job->turn; });
    if (first == waiting.end()) {
        return next;
    }
    const Turn turn = first->job->turn;
    const engine::Type& kind = first->job->owner->GetType();
    for (std::size_t i = 0; i < waiting.size();) {
        const SharedJob& job = waiting[i].job;
        if (job->turn == turn && &job->owner->GetType() == &kind &&
            std::ranges::count(next, job, &Due::job) == 0) {
            next.push_back(std::move(waiting[i]));
            waiting.erase(waiting.begin() + static_cast<std::ptrdiff_t>(i));
        } else {
            ++i;
        }
    }
    return next;
}

}  // namespace match3
