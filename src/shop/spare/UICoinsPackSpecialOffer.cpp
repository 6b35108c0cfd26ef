#include "game/GameController.h"
#include "shop/offers/popups/UISpecialOfferPopup.h"
#include "ui/toolkit/IfThere.h"

namespace shop {

// An offer of coins that lasts for days: its time is told in words.
class UICoinsPackSpecialOffer : public UISpecialOfferPopup {
    REFLECTED(UISpecialOfferPopup)

    engine::Ref<engine::Label> _coinsTextElement;

protected:
    void Show(ISpecialOffer& offer) override {
        UISpecialOfferPopup::Show(offer);
        ui::SetTextIfThere(_coinsTextElement, std::to_string(CoinsOf(offer)));
    }
    void UpdateTimerText(ISpecialOffer& offer) override {
        _timerTextElement->SetText(
            game::GameController::GetFormatTime(std::max(offer.GetSecondsLeft(), 0)));
    }
};

FIELDS(UICoinsPackSpecialOffer, _coinsTextElement)

}  // namespace shop
