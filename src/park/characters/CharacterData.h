#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace park {

class BaseCharacter;

// Which characters stand where in one park scene.
class CharacterData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SCharacter {
        REFLECTED()
        std::string CharacterName;
        bool IdleEnabled = false;
        engine::Vec3 Position;
        int r = 0;  // where he looks: whole degrees about the vertical axis
        std::string skin;
    };

    // Its first letter is a Cyrillic one, in the files too.
    std::vector<SCharacter> characters;

    static void UpdateSaveCharacterByGameCharacter(SCharacter& saved,
                                                   const BaseCharacter& character);
    void LoadAllCharacters();  // all who are there, and nobody else

    void Update() override;  // who isn't there stays as he was
    void Apply() override;   // makes those who are missing
};

}  // namespace park
