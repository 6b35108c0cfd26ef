#include "park/characters/Characters.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestSystem.h"

namespace story {

struct SkinQuestData {
    REFLECTED()
    std::string characterName;
    std::string skinName;
    std::string questId;
};

// People wear what the story has come to: each look belongs to a quest that is complete.
class SetSkinByQuestNode : public InstantNode {
    REFLECTED(InstantNode)

    std::vector<SkinQuestData> skinDatas;

    void Apply() override {
        for (const SkinQuestData& look : skinDatas) {
            park::BaseCharacter* character =
                park::Characters::GetCharacterByName(look.characterName);
            const Quest* quest = QuestSystem::Instance()->GetQuestByName(look.questId);
            if (character && quest && quest->IsComplete()) {
                character->SetSkin(look.skinName);
            }
        }
    }
};

FIELDS(SkinQuestData, characterName, skinName, questId)
FIELDS(SetSkinByQuestNode, skinDatas)

}  // namespace story
