#include "engine/device/Workers.h"

namespace engine {

Workers::Workers(int count) {
    for (int i = 0; i < count; i++) {
        threads.emplace_back([this](std::stop_token stop) { Work(stop); });
    }
}

Workers::~Workers() {
    for (std::jthread& thread : threads) {
        thread.request_stop();
    }
}

void Workers::Add(std::function<void()> task) {
    {
        std::lock_guard lock(mutex);
        tasks.push_back(std::move(task));
    }
    wake.notify_one();
}

void Workers::Work(std::stop_token stop) {
    std::unique_lock lock(mutex);
    while (wake.wait(lock, stop, [&] { return !tasks.empty(); }) && !stop.stop_requested()) {
        std::function<void()> task = std::move(tasks.front());
        tasks.pop_front();
        lock.unlock();
        task();
        lock.lock();
    }
}

}  // namespace engine
