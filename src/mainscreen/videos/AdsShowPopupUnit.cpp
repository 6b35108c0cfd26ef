#include "mainscreen/videos/AdsShowPopupUnit.h"

#include "core/graph/Holds.h"
#include "mainscreen/videos/UIAdvertisementPopup.h"
#include "social/RequestsManager.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

FIELDS(AdsShowPopupUnit, popupId)
FIELDS(MultiPackagesAdsShowPopupUnit, _rewardPackList)
FIELDS(MultiPackagesAdsShowPopupUnit::RewardPackWithConditions, rewardPack, conditions)

void AdsShowPopupUnit::OnVideoCompleted(game::AdvertisementProvider& provider) {
    AdsUnit::OnVideoCompleted(provider);
    auto* popup = ui::UIMainController::FindWindow<UIAdvertisementPopup>(popupId);
    if (popup && CachedReward) {
        popup->OpenPopup(*CachedReward);
    }
}

void AdsShowPopupUnit::Give(game::BaseProduct& product) {
    if (!social::RequestsManager::Keep(dynamic_cast<game::Product&>(product))) {
        AdsUnit::Give(product);
    }
}

game::BaseProductsPack* MultiPackagesAdsShowPopupUnit::RewardPack() const {
    for (const RewardPackWithConditions& one : _rewardPackList) {
        if (core::AllHold(one.conditions)) {
            return one.rewardPack ? one.rewardPack.Get() : AdsShowPopupUnit::RewardPack();
        }
    }
    return AdsShowPopupUnit::RewardPack();
}

}  // namespace mainscreen
