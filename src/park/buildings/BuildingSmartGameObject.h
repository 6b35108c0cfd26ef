#pragma once

#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

// One whose looks come and go each in its own way.
class BuildingSmartGameObject : public BuildingGameObject {
    REFLECTED(BuildingGameObject)

    engine::Refs<BuildingSkinComponent> buildingSkinComponents;  // on objects called as the looks

    void ForceUpdateSkin(const std::string& skinName, BuildingTransitionType type) override;
    void UpdateSkin(const std::string& skinName, BuildingTransitionType type) override;
};

// One whose last look may still be leaving while the next one comes.
class BuildingSmartCustomizableGameObject : public BuildingSmartGameObject {
    REFLECTED(BuildingSmartGameObject)

    void ForceUpdateSkin(const std::string& skinName, BuildingTransitionType type) override;
    void UpdateSkin(const std::string& skinName, BuildingTransitionType type) override;

private:
    std::string lastSkinName;
    Building::State lastState = Building::State::Default;
};

}  // namespace park
