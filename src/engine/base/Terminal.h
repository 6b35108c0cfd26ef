#pragma once

#include <cstdio>
#include <string_view>

#include "engine/base/Format.h"
#include "engine/base/Log.h"

namespace engine {

// What the program says to whoever has started it.
class Terminal {
public:
    // Of the log, lines from this level on. Its listeners hear all of them.
    static inline LogLevel logFrom = LogLevel::Info;

    template <class... Values>
    static void Say(std::string_view text, const Values&... values) {
        std::fputs((Format(text, values...) + "\n").c_str(), stderr);
    }
};

}  // namespace engine
