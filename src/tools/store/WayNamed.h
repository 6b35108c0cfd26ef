#pragma once

#include <cctype>

#include "engine/script/Script.h"

namespace tools {

// What a script calls "works" is Way::Works.
template <class Way>
Way WayNamed(engine::Script::Words words) {
    std::string name = words.empty() ? "" : words[0].text;
    if (!name.empty()) {
        name[0] = static_cast<char>(std::toupper(name[0]));
    }
    auto known = engine::TypeOf<Way>().ValueNamed(name);
    if (!known) {
        throw engine::ScriptError(engine::Format("no way that this goes: \"{0}\"", name));
    }
    return static_cast<Way>(*known);
}

}  // namespace tools
