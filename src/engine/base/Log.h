#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/base/Format.h"

namespace engine {

enum class LogLevel { Info, Warning, Error };

// The one place where the game says what happened. Texts are formatted like Format() does.
class Log {
public:
    template <class... Values>
    static void Info(std::string_view text, const Values&... values) {
        Write(LogLevel::Info, Format(text, values...));
    }
    template <class... Values>
    static void Warning(std::string_view text, const Values&... values) {
        Write(LogLevel::Warning, Format(text, values...));
    }
    template <class... Values>
    static void Error(std::string_view text, const Values&... values) {
        Write(LogLevel::Error, Format(text, values...));
    }

    static void Write(LogLevel level, const std::string& text);

    // Called for every line, on the thread that wrote it. Returns a number for RemoveListener().
    using Listener = std::function<void(LogLevel, const std::string&)>;
    static int AddListener(Listener listener);
    static void RemoveListener(int number);
};

}  // namespace engine
