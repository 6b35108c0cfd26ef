#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace ui {

// An animated thing of the park that others find by its name: a fountain, a gate.
// Awaits CharacterAnimatorController: AnimController and MovementController, those on its object,
// are fields here.
class AnimationObject : public engine::Component {
    REFLECTED(engine::Component)
    std::string ObjectName;

    // All that are alive, in the order in which they came.
    static std::vector<AnimationObject*> GetAnimationObjectByName(const std::string& name);
    static AnimationObject* GetFirstAnimationObjectByName(const std::string& name);  // or null
};

}  // namespace ui
