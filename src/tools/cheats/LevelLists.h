#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/data/FieldText.h"
#include "tools/cheats/TestDropDown.h"

namespace tools {

// What can be chosen to name a line of levels: each kind and each key once, those of tests first.
class LevelLists {
public:
    template <class Lines>
    explicit LevelLists(const Lines& lines) {
        for (const auto& line : lines) {
            AddOnce(kinds, engine::NameOf(line.type));
            AddOnce(keys, line.key);
        }
    }

    const std::vector<std::string>& Kinds() const { return kinds; }
    const std::vector<std::string>& Keys() const { return keys; }

    // Somebody has still to choose.
    static bool IsOpen(const engine::Label& kind, const engine::Label& key) {
        return kind.text == "Match3Type" || key.text == "Match3Key";
    }

private:
    static void AddOnce(std::vector<std::string>& texts, const std::string& text) {
        if (std::ranges::find(texts, text) == texts.end()) {
            texts.push_back(text);
        }
    }

    std::vector<std::string> kinds{"Default", "Test"};
    std::vector<std::string> keys{"", "Test"};
};

}  // namespace tools
