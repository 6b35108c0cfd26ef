#pragma once

#include <string>

#include "engine/canvas/Label.h"

namespace tools {

// Has the game go on with a prepared save, in place of the player's. These lie in the bundles, as
// Saves/NAME.json: what one doesn't say is as for a new player.
class TestLoadSaveButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> text;  // says which one; may be null
    std::string save;                 // its file

    static std::vector<std::string> Files();
    static std::string NameOf(const std::string& file);  // "Level20"

    void SetSave(const std::string& file);
    void OnUse();
};

}  // namespace tools
