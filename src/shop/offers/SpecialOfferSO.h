#pragma once

#include <memory>
#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "core/graph/ConditionNode.h"
#include "core/util/GenericConstant.h"
#include "shop/offers/SpecialOffer.h"

namespace shop {

// How an offer looks: the files offers/NAME, of which the server names one. Its texts stand in the
// sheet SpecialOffers.
class SpecialOfferSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    assets::AssetBundleGameObject popupObject;
    assets::AssetBundleGameObject notificationObject;  // its icon; without one it has none
    std::string titleTextKey;
    std::string descriptionTextKey;
    std::string buttonTextKey;
    std::string soldOutButtonTextKey;
    std::string percentTextKey;
    std::string saleTextKey;
    std::string limitedTextKey;  // "{0}" is the offer's limit
    std::string rewardPrefabNameTemplate = "{0}";
    int specialViewMaxLimit = 0;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all of them
    core::IntConstant buySourceTypeId;
    core::IntConstant buySourceId;
    std::vector<std::string> additionalImages;

    static SpecialOfferSO* Find(const std::string& name);  // null when there is none

    bool AreConditionsMet() const;
    // The offer is shown for the last time: its limit has come down to this.
    bool IsLimitedView(const ISpecialOffer& offer) const {
        return specialViewMaxLimit > 0 && specialViewMaxLimit >= offer.Limit();
    }
    bool HasNotification() const { return notificationObject.GetSource() != nullptr; }
    // Awaits UISaleNotificationElement: GetNotificationElementPrefab(), the one of that file.
    // Awaits UIBaseSpecialOfferPopup: GetSpecialOfferPopup(offer), made once for each offer in the
    // bank or on the main screen, and ShowPopup(offer), which opens it.

    std::string Text(const std::string& key) const;  // empty without one
    std::string GetLocalizedLimitedText(const ISpecialOffer& offer) const;
};

// An offer that pays each day of a month.
class MonthlySpecialOfferSO : public SpecialOfferSO {
    REFLECTED(SpecialOfferSO)
    int totalCoins = 0;
    int dailyCoins = 0;
};

// An offer of several packs, each with a look of its own.
class CombinedSpecialOfferSO : public SpecialOfferSO {
    REFLECTED(SpecialOfferSO)
    engine::Refs<SpecialOfferSO> packs;

    SpecialOfferSO* GetPackSO(std::size_t index) const;  // the first one for all that have none
};

}  // namespace shop
