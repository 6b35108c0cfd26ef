#include "journal/areas/UIAreaRewardPopup.h"

#include <utility>

#include "engine/base/Format.h"
#include "game/Purse.h"
#include "journal/areas/JournalController.h"
#include "park/buildings/LocationController.h"

namespace journal {

FIELDS(UIAreaRewardPopup, areaImage, titleTextElement, currencyItem)

// Their house looks as the player has chosen.
static std::string PhotographOf(const std::string& areaID) {
    const JournalAnimalArea* area = JournalController::Instance()->GetAnimalArea(areaID);
    const park::Building* house = area ? park::LocationController::Find(area->building) : nullptr;
    return engine::Format("story:photo_{0}-{1}", areaID,
                          house && house->IsCustomizable() ? house->CurrentSkin() : "1");
}

void UIAreaRewardPopup::SetData(const std::string& areaID, int value, core::SoftCurrencyType type) {
    SetShareButton("Enclosure", areaID);
    rewardValue = value;
    currencyType = type;
    areaImage->picture = PhotographOf(areaID);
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
