#include "park/buildings/icons/UIBuildingIconsContainer.h"

#include "ui/windows/UIMainController.h"

namespace park {

FIELDS(UIBuildingIconsContainer, buildingStatePrefab, waitingForButtonStatePrefab, iconsRoot,
       bordersRectTransform, buildingArrowIcon)

UIBuildingIconsContainer* UIBuildingIconsContainer::Find() {
    auto* screen = ui::UIMainController::FindWindow("GameUI");
    return screen ? screen->Object().Find<UIBuildingIconsContainer>(engine::Inactive::Include)
                  : nullptr;
}

void UIBuildingIconsContainer::AddBuildingIcon(Building& building, BuildingIconType type) {
    engine::Ref<UIBuildingIconBase>& icon = _icons[building.buildingName];
    if (icon && icon->GetIconType() == type) {
        return;
    }
    RemoveBuildingIcon(building);
    UIBuildingIconBase& made = CreateBuildingIcon(type);
    made.AttachToBuilding(building);
    _icons[building.buildingName] = &made;
}

void UIBuildingIconsContainer::RemoveBuildingIcon(Building& building) {
    auto icon = _icons.find(building.buildingName);
    if (icon != _icons.end()) {
        if (icon->second) {
            icon->second->Object().Destroy();
        }
        _icons.erase(icon);
    }
}

void UIBuildingIconsContainer::ShowPressArrow(CustomizeInteract& interact) {
    buildingArrowIcon->AttachToBuildingInteract(interact);
}

void UIBuildingIconsContainer::HidePressArrow() {
    buildingArrowIcon->DetachIcon();
}

UIBuildingIconBase& UIBuildingIconsContainer::CreateBuildingIcon(BuildingIconType type) const {
    const engine::Template& file = type == BuildingIconType::BuildingState
                                       ? *buildingStatePrefab
                                       : *waitingForButtonStatePrefab;
    auto& icon = file.Make(iconsRoot).Need<UIBuildingIconBase>();
    icon.bordersRectTransform = bordersRectTransform;
    icon.useBordersRect = bordersRectTransform != nullptr;
    return icon;
}

}  // namespace park
