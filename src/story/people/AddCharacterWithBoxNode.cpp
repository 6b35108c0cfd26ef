#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestsDatabase.h"
#include "ui/widgets/SpawnBox.h"

namespace story {

using park::BaseCharacter;
using park::Characters;

// A box stands there, opens, and somebody comes out.
class AddCharacterWithBoxNode : public ActionNode {
    REFLECTED(ActionNode)

    std::string boxName;
    park::PersonName characterName;
    int direction = 0;
    float positionx = 0;
    float positiony = 0;  // away from us
    float positionUp = 0;

    void Start() override {
        ActionNode::Start();
        engine::SceneObject* box = Characters::MakeThing(boxName, Place());
        spawnBox = box ? box->Get<ui::SpawnBox>() : nullptr;
        if (spawnBox) {
            spawnBox->OnComplete.Add(this, &AddCharacterWithBoxNode::ComeOut);
        } else {
            ComeOut();
        }
    }
    void ForceFinish() override {
        bool isOut = IsCompleted();
        ActionNode::ForceFinish();
        if (spawnBox) {
            spawnBox->OnComplete.Remove(this, &AddCharacterWithBoxNode::ComeOut);
        }
        if (!isOut) {
            ComeOut();
        }
    }

    void LeaveTraces(QuestTraces& traces) const override {
        traces.Comes(characterName, "", Place());
    }

private:
    engine::Vec3 Place() const { return {positionx, positionUp, positiony}; }

    void ComeOut() {
        if (BaseCharacter* character = Characters::BringIn(characterName, Place())) {
            character->MovementController->SetDirectionImmediate(direction);
        }
        Finish();
    }

    engine::Ref<ui::SpawnBox> spawnBox;
};

FIELDS(AddCharacterWithBoxNode, boxName, characterName, direction, positionx, positiony, positionUp)

}  // namespace story
