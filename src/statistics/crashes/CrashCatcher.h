#pragma once

#include <pthread.h>

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <filesystem>
#include <mutex>
#include <thread>

namespace statistics {

// Writes down what ends the game, and what stops its main thread for long: that is the one that
// makes this. There is one at a time, and all is as it was before when it is gone.
class CrashCatcher {
public:
    struct Kinds {
        bool crashes = true;
        bool exceptions = true;  // that nobody catches
        bool hangs = true;
    };

    // Each report gets a name that begins like `files`.
    CrashCatcher(const std::filesystem::path& files, Kinds kinds,
                 std::chrono::milliseconds patience = std::chrono::seconds(5));
    ~CrashCatcher();
    CrashCatcher(const CrashCatcher&) = delete;

    static constexpr const char* Ending = ".crash";

    void Beat() { beats.fetch_add(1, std::memory_order_relaxed); }  // the main thread goes on
    void SetResting(bool rests) { isResting = rests; }              // nobody expects it to

private:
    void Watch(std::chrono::milliseconds patience);
    void ReportHang();

    const std::filesystem::path files;
    const pthread_t mainThread = pthread_self();
    int hangs = 0;

    std::atomic<std::uint64_t> beats = 0;
    std::atomic<bool> isResting = false;
    std::mutex mutex;
    std::condition_variable changed;
    bool isEnding = false;
    std::thread watchdog;
};

}  // namespace statistics
