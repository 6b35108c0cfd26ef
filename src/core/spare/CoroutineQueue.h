#pragma once

#include <deque>
#include <functional>

#include "engine/scene/Routine.h"

namespace core {

// Runs routines with at most so many at once; the others wait in the order in which they came.
class CoroutineQueue : public engine::Referable {
public:
    using Starter = std::function<engine::RoutineHandle(engine::Routine)>;

    // `coroutineStarter` starts a routine on the component that hosts them.
    CoroutineQueue(unsigned maxActive, Starter coroutineStarter);

    void Run(engine::Routine routine);

private:
    static engine::Routine RunOne(engine::Ref<CoroutineQueue> queue, engine::Routine routine);

    unsigned maxActive;
    Starter coroutineStarter;
    std::deque<engine::Routine> queue;
    unsigned numActive = 0;
};

}  // namespace core
