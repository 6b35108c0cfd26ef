#include "core/util/InvokeHelper.h"
#include "engine/base/Log.h"
#include "park/ParkNames.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionNode.h"
#include "story/graph/IActionOwner.h"
#include "story/quests/QuestsDatabase.h"

namespace story {

using engine::Log;
using park::BaseCharacter;
using park::Characters;
using park::MovementController;

// Walks away and is no longer there. The scene doesn't wait for that.
class GoToAndDeleteNode : public ActionNode {
    REFLECTED(ActionNode)

    park::PersonName CharacterName;
    int DirectionToLookAfter = 0;  // of no use: he is gone by then
    park::PlaceName pointName;
    float x = 0;
    float y = 0;  // away from us
    float Speed = 0;

    void Start() override {
        ActionNode::Start();
        const std::string characterName = Whose(CharacterName);
        if (BaseCharacter* character = Characters::GetCharacterByName(characterName)) {
            Leave(*character);
        } else {
            Log::Error("ActionIdleEnable: do not found character by name. Name {0}, Quest: {1}",
                       characterName, ParentQuest() ? ParentQuest()->Name() : "");
        }
        Finish();
    }
    void ForceFinish() override {
        if (!IsCompleted()) {  // else he is on his way
            Characters::RemoveCharacterFromScene(Whose(CharacterName));
        }
        ActionNode::ForceFinish();
    }
    void LeaveTraces(QuestTraces& traces) const override { traces.Leaves(CharacterName); }

private:
    void Leave(BaseCharacter& character) const {
        MovementController* movement = character.MovementController;
        if (!movement) {
            return Log::Error(
                "ActionIdleEnable: do not found _characterMoveController. CharacterName {0}",
                character.characterName);
        }
        using Delete = MovementController::Delete;
        constexpr int Same = MovementController::SameDirection;
        if (pointName.empty()) {
            movement->MoveToTarget(engine::Vec3(x, 0, y), Speed, Same, Delete::Yes);
        } else {
            movement->MoveToTarget(pointName, Speed, Same, Delete::Yes);
        }
        if (movement->IsMoving) {  // else he is still here
            Characters::RemoveCharacter(character);
            if (character.CharacterAI) {  // he has nothing else in mind
                character.CharacterAI->SetEnabled(false);
            }
        }
    }
};

class StopNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName CharacterName;
    int DirectionToLookAfter = 0;
    bool Immediate = false;

    void Apply() override {
        BaseCharacter* character = Characters::GetCharacterByName(Whose(CharacterName));
        if (character && character->MovementController) {
            character->MovementController->ForceStop();
            character->MovementController->Look(DirectionToLookAfter, Immediate);
        }
    }
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

class SetDirectionNode : public InstantNode {
    REFLECTED(InstantNode)

    park::PersonName characterName;
    int direction = 0;
    bool immediate = false;

    void Apply() override {
        BaseCharacter* character = Characters::GetCharacterByName(characterName);
        if (character && character->MovementController) {
            character->MovementController->Look(direction, immediate);
        } else {
            Log::Warning("Not find character for set directions:{0}", characterName);
        }
    }
};

// Closes a point of the paths, or opens it again.
class EnableWaypointNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string systemName;
    park::PlaceName pointName;
    bool disable = false;

    void Apply() override { Characters::DisablePoint(systemName, pointName, disable); }
    void LeaveTraces(QuestTraces& traces) const override {
        traces.Waypoint(systemName, pointName, disable);
    }
};

FIELDS(GoToAndDeleteNode, CharacterName, DirectionToLookAfter, pointName, x, y, Speed)
FIELDS(StopNode, CharacterName, DirectionToLookAfter, Immediate)
FIELDS(SetDirectionNode, characterName, direction, immediate)
FIELDS(EnableWaypointNode, systemName, pointName, disable)

}  // namespace story
