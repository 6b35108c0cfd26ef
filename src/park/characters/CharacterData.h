#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace park {

// Which characters stand where in one park scene.
class CharacterData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SCharacter {
        REFLECTED()
        std::string CharacterName;
        bool IdleEnabled = false;
        engine::Vec3 Position;
        int r = 0;  // where it faces: whole degrees about the vertical axis
        std::string skin;
    };

    // Its first letter is a Cyrillic one, in the files too.
    std::vector<SCharacter> characters;

    // Awaits BaseCharacter: Update() refreshes the entries, Apply() makes the missing characters.
};

}  // namespace park
