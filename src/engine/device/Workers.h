#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {

// Threads that work beside the frame, first come, first served.
class Workers {
public:
    explicit Workers(int count);
    ~Workers();  // what has not begun by then is never done

    void Add(std::function<void()> task);

private:
    void Work(std::stop_token stop);

    std::mutex mutex;
    std::condition_variable_any wake;
    std::deque<std::function<void()>> tasks;
    std::vector<std::jthread> threads;  // last: they end before what they use
};

}  // namespace engine
