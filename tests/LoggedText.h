#pragma once

#include <string>

#include "engine/base/Log.h"

// What the log says while it lives.
class LoggedText {
public:
    LoggedText() = default;
    LoggedText(const LoggedText&) = delete;
    ~LoggedText() { engine::Log::RemoveListener(listener); }

    std::string text;

private:
    int listener = engine::Log::AddListener(
        [this](engine::LogLevel, const std::string& line) { text += line + "\n"; });
};
