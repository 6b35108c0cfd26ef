#include "park/stalls/UIBusinessCloud.h"

#include "park/stalls/BuildManager.h"
#include "park/stalls/BusinessBuilding.h"
#include "park/stalls/CoinFlight.h"

namespace park {

FIELDS(UIBusinessCloud, info, Icon, flights)
FIELDS(UIBusinessCloudManager)

void UIBusinessCloud::Init(BusinessItem& business, engine::Vec3 offset) {
    item = &business;
    business.SetActiveCloud(true);
    Icon->picture = business.storeIcon;
    SetTarget(&business.BusinessBuilding->Object(), offset);
    OnLanguageSwitch();
    UpdateState();
}

void UIBusinessCloud::OnLanguageSwitch() {
    if (item) {
        info->SetText(item->GetCloudInfo());
    }
}

void UIBusinessCloud::UpdateCloud() {
    if (!item || !item->activeCloud()) {
        Object().Destroy();
    }
}

void UIBusinessCloud::Action() {
    if (item && item->activeCloud()) {
        item->ForgetBadge();
        if (const auto income = item->Income(); income && flights) {
            CoinFlight::Send(*Icon, *income, *flights);
        }
        item->CloudAction();
        UpdateCloud();
    }
}

void UIBusinessCloudManager::UpdateClouds() {
    BuildManager* manager = BuildManager::Instance();
    if (!manager) {
        return;
    }
    for (auto& item : manager->items) {
        if (!item->IsBuilt()) {
            item->SetActiveCloud(false);
        } else if (!item->activeCloud() && item->BusinessBuilding && item->Ready()) {
            MakeCloud().Init(*item, item->BusinessBuilding->incomeBtnOffset);
        }
    }
    CloudManager::UpdateClouds();
}

}  // namespace park
