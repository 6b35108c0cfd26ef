#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace park {

class CharacterAnimatorController;
class MovementController;

// An animated thing of the park that others find by its name: a fountain, a gate.
class AnimationObject : public engine::Component {
    REFLECTED(engine::Component)
    std::string ObjectName;

    engine::Ref<CharacterAnimatorController> AnimController;  // either may be missing
    engine::Ref<park::MovementController> MovementController;

    // All that are alive, in the order in which they came.
    static std::vector<AnimationObject*> GetAnimationObjectByName(const std::string& name);
    static AnimationObject* GetFirstAnimationObjectByName(const std::string& name);  // or null

    void WhenCreated() override;
};

}  // namespace park
