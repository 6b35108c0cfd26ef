#pragma once

#include <chrono>
#include <condition_variable>
#include <deque>
#include <functional>
#include <future>
#include <memory>
#include <mutex>
#include <thread>

namespace engine {

// Does one thing after another on a thread of its own, so that nobody waits for a disk:
//
//     auto text = worker.Do([file] { return Files::Read(file).value_or(""); });
//     co_await text;
//     Print(text.Result());
//
// All that it was given is done before it is gone.
class Worker {
public:
    template <class T>
    class Job {
    public:
        explicit Job(std::shared_future<T> result) : result(std::move(result)) {}

        bool IsPlaying() const {
            return result.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
        }
        T Result() const { return result.get(); }  // waits for it

    private:
        std::shared_future<T> result;
    };

    Worker() : thread([this] { Run(); }) {}
    ~Worker();
    Worker(const Worker&) = delete;

    template <class Action>
    auto Do(Action action) {
        using T = std::invoke_result_t<Action>;
        auto task = std::make_shared<std::packaged_task<T()>>(std::move(action));
        Add([task] { (*task)(); });
        return Job<T>(task->get_future().share());
    }

    void Finish() {
        Do([] {}).Result();
    }

private:
    void Add(std::function<void()> job);
    void Run();

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<std::function<void()>> jobs;
    bool isEnding = false;
    std::thread thread;  // the last one: it uses all others
};

}  // namespace engine
