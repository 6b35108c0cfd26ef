#pragma once

#include "park/buildings/Building.h"

namespace park {

// Something seen or heard when a building comes to just this look, in just this way.
class BuildingTransitionAnimation : public engine::Component {
    REFLECTED(engine::Component)

    BuildingTransitionType targetType = BuildingTransitionType::None;
    Building::State targetState = Building::State::Default;
    std::string targetSkinName;

    virtual bool ShouldPlay(BuildingTransitionType type, Building::State newState,
                            const std::string& newSkinName) const {
        return type == targetType && newState == targetState && newSkinName == targetSkinName;
    }
    virtual void PlayAnimation() = 0;
};

}  // namespace park
