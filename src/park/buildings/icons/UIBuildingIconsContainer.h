#pragma once

#include <map>

#include "engine/scene/Template.h"
#include "park/buildings/icons/UIBuildingArrowIcon.h"
#include "park/buildings/icons/UIBuildingIconBase.h"

namespace park {

// Holds the icons over the park's buildings, one for each at most. It lies in the window "GameUI".
class UIBuildingIconsContainer : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Template> buildingStatePrefab;
    engine::Ref<engine::Template> waitingForButtonStatePrefab;
    engine::Ref<engine::SceneObject> iconsRoot;
    engine::Ref<engine::RectTransform> bordersRectTransform;  // no icon leaves them
    engine::Ref<UIBuildingArrowIcon> buildingArrowIcon;

    static UIBuildingIconsContainer* Find();  // null where there is no such window

    void AddBuildingIcon(Building& building, BuildingIconType type);
    void RemoveBuildingIcon(Building& building);
    void ShowPressArrow(CustomizeInteract& interact);
    void HidePressArrow();

private:
    UIBuildingIconBase& CreateBuildingIcon(BuildingIconType type) const;

    std::map<std::string, engine::Ref<UIBuildingIconBase>> _icons;
};

}  // namespace park
