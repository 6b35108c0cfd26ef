#include "park/ParkNames.h"
#include "park/characters/CharacterShadow.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestSystem.h"

namespace story {

using park::BaseCharacter;
using park::Characters;

// Somebody wears something else.
class CharacterChangeSkinNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    std::string skinName;

    void Apply() override {
        if (BaseCharacter* character = Characters::GetCharacterByName(characterName)) {
            character->SetSkin(skinName);
        }
    }
};

// What people wear since a quest is complete.
class SetSkinByQuestNode : public InstantNode {
    REFLECTED(InstantNode)

    struct SkinQuestData {
        REFLECTED()
        park::PersonName characterName;
        std::string skinName;
        std::string questId;
    };
    std::vector<SkinQuestData> skinDatas;

    void Apply() override {
        for (const SkinQuestData& data : skinDatas) {
            BaseCharacter* character = Characters::GetCharacterByName(data.characterName);
            const Quest* quest = QuestSystem::Instance()->GetQuestByName(data.questId);
            if (character && quest && quest->Status == Quest::State::Complete) {
                character->SetSkin(data.skinName);
            }
        }
    }
};

// Somebody casts a shadow or doesn't: who flies, swims or rides.
class CharacterShadowNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    bool state = false;

    void Apply() override {
        BaseCharacter* character = Characters::GetCharacterByName(characterName);
        auto* shadow =
            character ? character->Object().Find<park::CharacterShadow>(engine::Inactive::Include)
                      : nullptr;
        if (shadow) {
            shadow->SetActive(state);
        }
    }
};

// Somebody hurries while nobody sees him, or no more.
class CharacterExtraSpeedNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    bool state = false;

    void Apply() override {
        BaseCharacter* character = Characters::GetCharacterByName(characterName);
        if (character && character->MovementController) {
            character->MovementController->extraSpeedMovement.useExtraSpeedMovement = state;
        }
    }
};

FIELDS(CharacterChangeSkinNode, characterName, skinName)
FIELDS(SetSkinByQuestNode::SkinQuestData, characterName, skinName, questId)
FIELDS(SetSkinByQuestNode, skinDatas)
FIELDS(CharacterShadowNode, characterName, state)
FIELDS(CharacterExtraSpeedNode, characterName, state)

}  // namespace story
