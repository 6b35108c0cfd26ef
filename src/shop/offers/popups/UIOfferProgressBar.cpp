#include "engine/canvas/Slider.h"
#include "shop/offers/popups/UICombinedSpecialOfferPopup.h"
#include "ui/toolkit/IfThere.h"

namespace shop {

// How many packs of an offer the player has, in the offer's window.
class UIOfferProgressBar : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> _overallProgress;
    engine::Ref<engine::Label> _targetProgress;
    engine::Ref<engine::Slider> _slider;

    void WhenCreated() override {
        if (auto* popup = Object().FindAbove<UICombinedSpecialOfferPopup>()) {
            popup->progressEvent.Add(this, &UIOfferProgressBar::CalculateProgress);
        }
    }

    void CalculateProgress(CombinedSpecialOffer& offer) {
        const auto packs = offer.Packs();
        const auto done = std::ranges::count_if(packs, &ISpecialOffer::IsSoldOut);
        ui::SetTextIfThere(_overallProgress, std::to_string(packs.size()));
        ui::SetTextIfThere(_targetProgress, std::to_string(done));
        if (_slider) {
            _slider->SetValue(static_cast<float>(done) / static_cast<float>(packs.size()));
        }
    }
};

FIELDS(UIOfferProgressBar, _overallProgress, _targetProgress, _slider)

}  // namespace shop
