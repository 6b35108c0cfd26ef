#pragma once

#include "park/culling/CullingManager.h"

namespace park {

class BaseCharacter;

// A character who rests while the group that the CharacterAssetDataBase gives him is out of sight.
// That is for those who keep to one place: who walks has to arrive.
class CharacterItem : public engine::Component, public ICullingItem {
    REFLECTED(engine::Component)

    // Nothing for one without a group, or who is somewhere else.
    static void Add(BaseCharacter& character);
    static void Disable(const std::string& characterName);  // he is needed, for good

    void SetActive(bool value) override;
};

}  // namespace park
