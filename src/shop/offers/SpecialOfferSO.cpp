#include "shop/offers/SpecialOfferSO.h"

#include "core/graph/Holds.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"

namespace shop {

FIELDS(SpecialOfferSO, popupObject, notificationObject, titleTextKey, descriptionTextKey,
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

std::string SpecialOfferSO::Text(const std::string& key) const {
    return key.empty() ? "" : core::Language::Get(key, "SpecialOffers");
}

std::string SpecialOfferSO::GetLocalizedLimitedText(const ISpecialOffer& offer) const {
    return engine::Format(Text(limitedTextKey), offer.Limit());
}

SpecialOfferSO* CombinedSpecialOfferSO::GetPackSO(std::size_t index) const {
    return packs.empty() ? nullptr : packs[index < packs.size() ? index : 0].Get();
}

}  // namespace shop
