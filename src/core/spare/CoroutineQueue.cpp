/*
 * Starts routines while there is room and parks the rest. Run decides between the two; RunOne
 * counts the routine, awaits it and then passes the next one waiting back to Run.
 */
#include "core/spare/CoroutineQueue.h"

#include <stdexcept>

namespace core {

using engine::Routine;

CoroutineQueue::CoroutineQueue(unsigned maxActive, Starter coroutineStarter)
    : maxActive(maxActive), coroutineStarter(std::move(coroutineStarter)) {
    if (maxActive == 0) {
        throw std::invalid_argument("Must be at least one (maxActive)");
    }
}

void CoroutineQueue::Run(Routine routine) {
    if (numActive < maxActive) {
        coroutineStarter(RunOne(this, std::move(routine)));
    } else {
        queue.push_back(std::move(routine));
    }
}

// Static and given a Ref, because the queue may be gone by the time the routine ends.
Routine CoroutineQueue::RunOne(engine::Ref<CoroutineQueue> queue, Routine routine) {
    ++queue->numActive;
    co_await std::move(routine);
    if (!queue) {
        co_return;
    }
    --queue->numActive;
    if (!queue->queue.empty()) {
        Routine next = std::move(queue->queue.front());
        queue->queue.pop_front();
        queue->Run(std::move(next));
    }
}

}  // namespace core
