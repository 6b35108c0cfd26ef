#include "engine/base/Log.h"
#include "park/Ground.h"
#include "park/ParkNames.h"
#include "park/characters/AnimationObject.h"
#include "park/characters/Attach.h"
#include "park/characters/Characters.h"
#include "park/characters/MovementController.h"
#include "story/graph/ActionNode.h"

namespace story {

using engine::SceneObject;
using park::AnimationObject;
using park::Characters;
using park::MovementController;

// Somebody, or an animated thing, rides on somebody else from now on, or gets off.
class SetParentCharacterNode : public InstantNode {
    REFLECTED(InstantNode)

    enum class ParentType { Parent, Unparent };

    park::PersonName characterName;
    park::PersonName parentCharacterName;
    ParentType parentType = ParentType::Parent;
    int attachPointIndex = 0;
    engine::Vec3 position;
    bool useCurrentPosition = false;
    float speed = 0;
    engine::Ease ease = engine::Ease::Linear;
    int direction = MovementController::SameDirection;
    bool disableMovementController = true;

    void Apply() override {
        SceneObject* child = Find(characterName);
        SceneObject* parent = Find(parentCharacterName);
        auto* places = parent ? parent->Get<park::AttachManager>() : nullptr;
        if (!places || !child) {
            return engine::Log::Info(
                "AttachManager is empty, please add AttachManager to parentCharacter {0}",
                parentCharacterName);
        }
        bool rides = parentType == ParentType::Parent;
        auto* movement = child->Get<MovementController>();
        if (movement) {
            movement->SetDirection(direction);
            movement->SetEnabled(!rides || !disableMovementController);
        }
        engine::Vec3 place =
            useCurrentPosition ? child->WorldPosition() : park::Ground::ToScene(position);
        if (rides) {
            places->Attach(attachPointIndex, *child, place, speed, ease);
        } else {
            places->Detach(*child, place, speed, ease);
        }
    }
    Skipped WhenSkipped() const override { return Skipped::Passes; }

private:
    static SceneObject* Find(const std::string& name) {
        if (park::BaseCharacter* character = Characters::GetCharacterByName(name)) {
            return &character->Object();
        }
        AnimationObject* thing = AnimationObject::GetFirstAnimationObjectByName(name);
        return thing ? &thing->Object() : nullptr;
    }
};

NAMES(SetParentCharacterNode::ParentType, Parent, Unparent)
FIELDS(SetParentCharacterNode, characterName, parentCharacterName, parentType, attachPointIndex,
       position, useCurrentPosition, speed, ease, direction, disableMovementController)

}  // namespace story
