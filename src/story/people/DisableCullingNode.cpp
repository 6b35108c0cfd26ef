#include "park/ParkNames.h"
#include "park/culling/CharacterItem.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestsDatabase.h"

namespace story {

// Somebody who rests while nobody sees him is needed from now on.
class DisableCullingNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    bool disable = true;

    void Apply() override {
        if (disable) {
            park::CharacterItem::Disable(characterName);
        }
    }
    void LeaveTraces(QuestTraces& traces) const override { traces.Culling(characterName, disable); }
};

FIELDS(DisableCullingNode, characterName, disable)

}  // namespace story
