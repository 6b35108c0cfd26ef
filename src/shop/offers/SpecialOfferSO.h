#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/localization/TextKey.h"
#include "core/util/GenericConstant.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/Template.h"
#include "shop/offers/SpecialOffer.h"
#include "ui/windows/WindowName.h"

namespace shop {

class UIBaseSpecialOfferPopup;
class UISaleNotificationElement;

// How an offer looks: the files offers/NAME, of which the server names one.
class SpecialOfferSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    ui::WindowName popupObject;                        // a UIBaseSpecialOfferPopup
    engine::Ref<engine::Template> notificationObject;  // its icon; without one it has none
    core::SheetName sheet = "SpecialOffers";
    core::TextKey titleTextKey;
    core::TextKey descriptionTextKey;
    core::TextKey buttonTextKey;
    core::TextKey soldOutButtonTextKey;
    core::TextKey percentTextKey;
    core::TextKey saleTextKey;
    core::TextKey limitedTextKey;  // "{0}" is the offer's limit
    std::string rewardPrefabNameTemplate = "{0}";
    int specialViewMaxLimit = 0;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all of them
    core::IntConstant buySourceTypeId;
    core::IntConstant buySourceId;
    std::vector<engine::PictureName> additionalImages;

    static SpecialOfferSO* Find(const std::string& name);  // null when there is none

    bool AreConditionsMet() const;
    // The offer is shown for the last time: its limit has come down to this.
    bool IsLimitedView(const ISpecialOffer& offer) const {
        return specialViewMaxLimit > 0 && specialViewMaxLimit >= offer.Limit();
    }
    const UISaleNotificationElement* GetNotificationElementPrefab() const;  // null: it has none

    // The offer's own window, filled; the first call makes it. Null when there is no such file.
    UIBaseSpecialOfferPopup* GetSpecialOfferPopup(ISpecialOffer& offer);
    void ShowPopup(ISpecialOffer& offer);

    // Each is empty without its key.
    std::string GetLocalizedTitleText() const { return Text(titleTextKey); }
    std::string GetLocalizedDescriptionText() const { return Text(descriptionTextKey); }
    std::string GetLocalizedButtonText() const { return Text(buttonTextKey); }
    std::string GetLocalizedSoldOutButtonText() const { return Text(soldOutButtonTextKey); }
    std::string GetLocalizedPercentText() const { return Text(percentTextKey); }
    std::string GetLocalizedSaleText() const { return Text(saleTextKey); }
    std::string GetLocalizedLimitedText(const ISpecialOffer& offer) const;

private:
    std::string Text(const std::string& key) const;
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
