#include "events/windows/UIMonthlyRewardPopup.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"

namespace events {

FIELDS(UIMonthlyRewardPopup, _bonusesLeftText)

void UIMonthlyRewardPopup::OpenWindow() {
    const char* text = Bonusesleft > 0 ? "MonthlyOffer.BonusesLeft" : "MonthlyOffer.LastBonus";
    _bonusesLeftText->SetText(
        engine::Format(core::Language::Get(text, "SpecialOffers"), Bonusesleft));
    UIRewardPopupNew::OpenWindow();
}

}  // namespace events
