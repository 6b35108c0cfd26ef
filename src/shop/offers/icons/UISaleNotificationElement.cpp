/*
 * Shows an offer as an icon and opens it at a click. Setting the origin fills in the percent; the
 * timed icon also writes the time left, then and at each OnSecond. The icon for several packs
 * builds on the same UpdateTimerText to show a gift or the best percent.
 */
#include "shop/offers/icons/UISaleNotificationElement.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "shop/offers/CombinedSpecialOffer.h"
#include "shop/offers/SpecialOffersController.h"
#include "ui/toolkit/IfThere.h"

namespace shop {

FIELDS(UISaleNotificationElement, _percentTextElement, source)
METHODS(UISaleNotificationElement, OnIconClick)
FIELDS(UISaleNotificationWithTimeElement, _timerTextElement)
FIELDS(UISaleNotificationWithFreeElement, _freeElement, _percentElement, percentFormat)

// --- the icon

void UISaleNotificationElement::OnOriginSet() {
    // Without a discount the text is emptied, so that no zero is shown.
    ui::SetTextIfThere(_percentTextElement,
                       Origin()->Percent() > 0 ? Origin()->GetPercentText() : "");
}

void UISaleNotificationElement::OnIconClick() {
    SpecialOffersController& offers = *SpecialOffersController::Instance();
    // Set before the popup is opened, so that it already counts as the player's own choice.
    offers.IsForceOpen = true;
    const bool isShown = Origin() && offers.ShowSpecialOffer(*Origin());
    // This asks for Game alone: an offer that has other locations as well keeps its icon, and when
    // its popup can't be shown, the bank opens instead.
    if (!Origin() || Origin()->LocationFlags() == SpecialOfferLocation::Game) {
        Object().SetActive(false);  // until the offer's window has closed
    } else if (!isShown) {
        Bank::Visit(source, source.buySourceId.key, [] {});
    }
}

// --- with the time

void UISaleNotificationWithTimeElement::WhenCreated() {
    SpecialOffersController::OnSecond.Add(this,
                                          &UISaleNotificationWithTimeElement::UpdateTimerText);
}

void UISaleNotificationWithTimeElement::OnOriginSet() {
    UISaleNotificationElement::OnOriginSet();
    UpdateTimerText();
}

// "02:05" are hours and minutes, in the last hour minutes and seconds.
void UISaleNotificationWithTimeElement::UpdateTimerText() {
    // The seconds tick from creation on, possibly before an offer is set.
    if (!_timerTextElement || !Origin()) {
        return;
    }
    constexpr int Hour = 3600;
    // Past the end it stays at zero. Both 7500 and 125 seconds read "02:05": the first as hours
    // and minutes, the second as minutes and seconds.
    const int left = std::max(Origin()->GetSecondsLeft(), 0);
    _timerTextElement->Object().SetActive(Origin()->IsTimedOffer());
    _timerTextElement->SetText(core::DateTimeUtils::GetFormattedString(
        left < Hour ? "{1:D2}:{2:D2}" : "{0:D2}:{1:D2}", left));
}

// --- of several packs

void UISaleNotificationWithFreeElement::UpdateTimerText() {
    UISaleNotificationWithTimeElement::UpdateTimerText();
    auto* combined = dynamic_cast<CombinedSpecialOffer*>(Origin());
    if (!combined) {
        return;
    }
    bool hasGift = false;
    int percent = 0;
    for (const auto& pack : combined->MiniPacks()) {
        // Only packs still to be had count. With 50 percent sold out and 30 and 20 left, the icon
        // says 30; if a gift is left, the free mark takes the place of the percent.
        if (!pack->IsSoldOut()) {
            hasGift = hasGift || pack->IsGift();
            percent = std::max(percent, pack->Percent());
        }
    }
    _freeElement->SetActive(hasGift);
    _percentElement->SetActive(!hasGift && percent > 0);
    _percentTextElement->SetText(engine::Format(percentFormat, percent));
}

}  // namespace shop
