#include "shop/offers/SpecialOfferSO.h"

#include "core/graph/Holds.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/icons/UISaleNotificationElement.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"
#include "shop/purchases/IapController.h"
#include "ui/windows/UIMainController.h"

namespace shop {

FIELDS(SpecialOfferSO, popupObject, notificationObject, sheet, titleTextKey, descriptionTextKey,
       buttonTextKey, soldOutButtonTextKey, percentTextKey, saleTextKey, limitedTextKey,
       rewardPrefabNameTemplate, specialViewMaxLimit, conditions, buySourceTypeId, buySourceId,
       additionalImages)
FIELDS(MonthlySpecialOfferSO, totalCoins, dailyCoins)
FIELDS(CombinedSpecialOfferSO, packs)

SpecialOfferSO* SpecialOfferSO::Find(const std::string& name) {
    const std::string file = "ui_main:offers/" + name;
    return !name.empty() && engine::Assets::Has(file) ? engine::Assets::Get<SpecialOfferSO>(file)
                                                      : nullptr;
}

bool SpecialOfferSO::AreConditionsMet() const {
    return core::AllHold(conditions);
}

const UISaleNotificationElement* SpecialOfferSO::GetNotificationElementPrefab() const {
    return notificationObject ? notificationObject->Root().Get<UISaleNotificationElement>()
                              : nullptr;
}

// --- its window

UIBaseSpecialOfferPopup* SpecialOfferSO::GetSpecialOfferPopup(ISpecialOffer& offer) {
    auto* windows = ui::UIMainController::Instance();
    auto* popup = dynamic_cast<UIBaseSpecialOfferPopup*>(
        windows ? windows->GetWindow(popupObject, popupObject + offer.Id()) : nullptr);
    if (popup) {
        popup->Init(offer, *this);
    }
    return popup;
}

void SpecialOfferSO::ShowPopup(ISpecialOffer& offer) {
    IapController::Instance()->SetSource({buySourceTypeId, buySourceId}, buySourceId.key);
    if (UIBaseSpecialOfferPopup* popup = GetSpecialOfferPopup(offer)) {
        popup->OpenWindow(offer, *this);
        BankReports::ShowUp(offer);
    }
}

// --- its texts

std::string SpecialOfferSO::Text(const std::string& key) const {
    return key.empty() ? "" : core::Language::Get(key, sheet);
}

std::string SpecialOfferSO::GetLocalizedLimitedText(const ISpecialOffer& offer) const {
    return engine::Format(Text(limitedTextKey), offer.Limit());
}

SpecialOfferSO* CombinedSpecialOfferSO::GetPackSO(std::size_t index) const {
    return packs.empty() ? nullptr : packs[index < packs.size() ? index : 0].Get();
}

}  // namespace shop
