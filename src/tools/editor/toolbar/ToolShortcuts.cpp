#include <algorithm>
#include <string>
#include <vector>

#include "engine/input/Input.h"

namespace tools {

// Keys that do what buttons do. One that needs no second key names itself twice.
class ToolShortcuts : public engine::Component {
    REFLECTED(engine::Component)

    struct KeySet {
        REFLECTED()
        std::string keyCode1;
        std::string keyCode2;
        engine::Event<> action;
    };
    std::vector<KeySet> sets;

    // Somebody who writes a text means its letters.
    void EachStep() override {
        if (!engine::Input::IsAnythingPressed() || engine::Input::Focus()) {
            return;
        }
        auto held = std::ranges::find_if(sets, [](const KeySet& set) {
            return engine::Input::IsKeyHeld(set.keyCode1) && engine::Input::IsKeyHeld(set.keyCode2);
        });
        if (held != sets.end()) {
            held->action();
        }
    }
};
FIELDS(ToolShortcuts, sets)
FIELDS(ToolShortcuts::KeySet, keyCode1, keyCode2, action)

}  // namespace tools
