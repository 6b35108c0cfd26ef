#pragma once

#include "game/ads/AdsUnit.h"

namespace mainscreen {

// Lets the player open one of several presents afterwards. What is in them is given before, so a
// game that ends in between has lost nothing.
class AdsShowPopupUnit : public game::AdsUnit {
    REFLECTED(game::AdsUnit)

    std::string popupId = "AdvertisementPopup";

    void OnVideoCompleted(game::AdvertisementProvider& provider) override;

protected:
    void Give(game::BaseProduct& product) override;  // lives wait in the inbox
};

// The first pack whose conditions hold; else the usual one.
class MultiPackagesAdsShowPopupUnit : public AdsShowPopupUnit {
    REFLECTED(AdsShowPopupUnit)

    struct RewardPackWithConditions {
        REFLECTED()
        engine::Ref<game::BaseProductsPack> rewardPack;
        std::vector<std::unique_ptr<core::ConditionNode>> conditions;
    };
    std::vector<RewardPackWithConditions> _rewardPackList;

    game::BaseProductsPack* RewardPack() const override;
};

}  // namespace mainscreen
