#include "engine/base/Log.h"

#include <cstdio>
#include <map>
#include <mutex>

#include "engine/base/Clock.h"
#include "engine/base/Terminal.h"

namespace engine {

namespace {

struct LogListeners {
    // Held while listeners run: once RemoveListener() returns, none of them is still at work.
    std::recursive_mutex mutex;
    std::map<int, Log::Listener> all;
    int lastNumber = 0;
    bool calling = false;
};

// Never destroyed: static objects may log while the program ends.
LogListeners& Listeners() {
    static auto& listeners = *new LogListeners;
    return listeners;
}

}  // namespace

void Log::Write(LogLevel level, const std::string& text) {
    constexpr const char* Names[] = {"", "Warning: ", "Error: "};
    std::string line =
        Format("{0,8:F3} {1}{2}\n", Clock::SinceStart(), Names[static_cast<int>(level)], text);

    auto& listeners = Listeners();
    std::lock_guard lock(listeners.mutex);
    if (level >= Terminal::logFrom) {
        std::fputs(line.c_str(), stderr);
    }
    if (listeners.calling) {
        return;  // a listener that logs would hear itself for ever
    }
    struct Calling {
        bool& flag;
        explicit Calling(bool& flag) : flag(flag) { flag = true; }
        ~Calling() { flag = false; }
    } calling(listeners.calling);
    for (auto& [number, listener] : std::map(listeners.all)) {
        if (listeners.all.contains(number)) {
            listener(level, text);
        }
    }
}

int Log::AddListener(Listener listener) {
    auto& listeners = Listeners();
    std::lock_guard lock(listeners.mutex);
    listeners.all[++listeners.lastNumber] = std::move(listener);
    return listeners.lastNumber;
}

void Log::RemoveListener(int number) {
    auto& listeners = Listeners();
    std::lock_guard lock(listeners.mutex);
    listeners.all.erase(number);
}

}  // namespace engine
