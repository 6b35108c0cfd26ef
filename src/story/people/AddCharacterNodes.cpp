#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestsDatabase.h"

namespace story {

using park::BaseCharacter;
using park::Characters;

// Comes into the park, or goes to another place in it at once.
class AddCharacterNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    float positionx = 0;
    float positiony = 0;  // away from us
    float positionUp = 0;
    bool applyStartDirection = false;
    int startDirection = 0;
    bool immediate = false;

    void Apply() override { Add(Place()); }
    void LeaveTraces(QuestTraces& traces) const override {
        traces.Comes(characterName, "", Place());
    }

protected:
    engine::Vec3 Place() const { return {positionx, positionUp, positiony}; }
    void Add(engine::Vec3 place) const {
        BaseCharacter* character = Characters::BringIn(Whose(characterName), place);
        if (character && applyStartDirection) {
            character->MovementController->Look(startDirection, immediate);
        }
    }
};

class AddCharacterNamedPointNode : public AddCharacterNode {
    REFLECTED(AddCharacterNode)

    park::PlaceName pointName;

    void Apply() override { Add(Characters::FindPoint(Whose(characterName), pointName)); }
    void LeaveTraces(QuestTraces& traces) const override {
        traces.Comes(characterName, pointName, {});
    }
};

class RemoveCharacterNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;

    void Apply() override { Characters::RemoveCharacterFromScene(Whose(characterName)); }
    void LeaveTraces(QuestTraces& traces) const override { traces.Leaves(characterName); }
};

// Is there for this scene alone, unless he was there before.
class PreviewCharacterNode : public AddCharacterNode {
    REFLECTED(AddCharacterNode)

    void Start() override {
        hasCharacterAtStart = Characters::FindCharacter(characterName) != nullptr;
        AddCharacterNode::Start();
    }
    void Finish() override {
        AddCharacterNode::Finish();
        if (!hasCharacterAtStart) {
            auto leave = std::make_unique<RemoveCharacterNode>();
            leave->characterName = characterName;
            ActionManager::Instance()->AddNodeAtFinish(std::move(leave));
        }
    }
    void LeaveTraces(QuestTraces&) const override {}

private:
    bool hasCharacterAtStart = false;
};

FIELDS(AddCharacterNode, characterName, positionx, positiony, positionUp, applyStartDirection,
       startDirection, immediate)
FIELDS(AddCharacterNamedPointNode, pointName)
FIELDS(RemoveCharacterNode, characterName)
FIELDS(PreviewCharacterNode)

}  // namespace story
