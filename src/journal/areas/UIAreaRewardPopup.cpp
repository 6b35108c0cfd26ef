#include "journal/areas/UIAreaRewardPopup.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/Purse.h"

namespace journal {

FIELDS(UIAreaRewardPopup, areaImage, titleTextElement, currencyItem)

void UIAreaRewardPopup::SetData(const std::string& areaID, int value, core::SoftCurrencyType type) {
    SetShareButton("Enclosure", areaID);
    rewardValue = value;
    currencyType = type;
    areaImage->picture = "story:photo_" + areaID;
    titleTextElement->SetTextKey(engine::Format("AnimalArea.{0}.Name", areaID), "Journal");
    titleTextElement->UpdateLocalizedText();
    currencyItem->Object().SetActive(value > 0);
    currencyItem->SetType(type);
    currencyItem->SetText(std::to_string(value));
}

void UIAreaRewardPopup::GiveReward() {
    if (int given = std::exchange(rewardValue, 0); given > 0) {
        game::Purse::Instance()->AddRewardCurrency(given, currencyType);
    }
}

}  // namespace journal
