#include "park/buildings/icons/UILocationCloud.h"

#include "engine/scene/SceneObject.h"
#include "park/buildings/BuildingInteract.h"
#include "park/buildings/LocationController.h"

namespace park {

using Settings = LocationBuildingsCloudSettings;

FIELDS(Settings::LocationItem, buildingKey, state, icon, offset)
FIELDS(Settings, items)
FIELDS(UILocationCloud, Icon)
FIELDS(UILocationCloudManager)

void UILocationCloud::Init(const Settings::LocationItem& item) {
    buildingKey = item.buildingKey;
    state = item.state;
    offset = item.offset;
    Icon->picture = item.icon;
    UpdateCloud();
}

// The building may be made anew meanwhile, as for another save.
void UILocationCloud::UpdateCloud() {
    const Building* building = LocationController::Find(buildingKey);
    if (building && building->Object && building->CurrentState() == state) {
        SetTarget(building->Object->GetIconAttachPoint(), offset);
        UpdateState();
        ShowCloud();
    } else {
        HideCloud();
    }
}

void UILocationCloud::Action() {
    const Building* building = LocationController::Find(buildingKey);
    auto* touched = building && building->Object
                        ? building->Object->Object().FindAbove<BuildingInteract>()
                        : nullptr;
    if (touched) {
        touched->OnClick({});
    }
}

void UILocationCloudManager::UpdateClouds() {
    const auto* settings = isInit ? nullptr : core::Settings::Find<Settings>();
    if (settings) {
        isInit = true;
        for (const Settings::LocationItem& item : settings->items) {
            if (!item.icon.empty()) {
                MakeCloud().Init(item);
            }
        }
    }
    CloudManager::UpdateClouds();
}

}  // namespace park
