#pragma once

#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "park/buildings/BuildingTransitionType.h"

namespace park {

// On which changes something moves.
using BuildingTransitionAnimationType = std::vector<BuildingTransitionType>;

// One look of a smart building, on an object called as the look is. Each kind comes and goes in its
// own way; this one just is there or isn't.
class BuildingSkinComponent : public engine::Component {
    REFLECTED(engine::Component)

    std::string linkBuilding;  // to which it belongs, when it lies elsewhere in the scene
    BuildingTransitionAnimationType transitionType{BuildingTransitionType::None};

    virtual void ForceSetSkin(bool value);  // at once
    virtual void SetSkin(bool value, BuildingTransitionType transition);
    void SetSkin(bool value) { SetSkin(value, BuildingTransitionType::None); }
    virtual void OnComplete() {}

    static bool HasFlag(const BuildingTransitionAnimationType& mask,
                        BuildingTransitionType transition);
};

}  // namespace park
