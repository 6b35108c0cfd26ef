#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "shop/offers/popups/UICombinedSpecialOfferPopup.h"

namespace shop {

// An offer of several packs that lasts for weeks: days alone are told, then hours, then minutes.
class UIMonthlyCombinedSpecialOfferPopup : public UICombinedSpecialOfferPopup {
    REFLECTED(UICombinedSpecialOfferPopup)

    engine::Ref<engine::Label> _timerText;  // of what there are so many
    engine::Ref<engine::Label> _timeValueText;

    using UICombinedSpecialOfferPopup::OpenWindow;

protected:
    void UpdateTimerText(ISpecialOffer& offer) override {
        constexpr int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
        const int left = std::max(offer.GetSecondsLeft(), 0);
        if (left >= Day) {
            Tell(left / Day, "TimerFormat.OnlyDays");
        } else if (left >= Hour) {
            Tell(left / Hour, "TimerFormat.OnlyHours");
        } else {
            Tell(left / Minute, "TimerFormat.OnlyMinutes");
        }
    }

private:
    void Tell(int count, const char* unit) {
        _timeValueText->SetText(std::to_string(count));
        _timerText->SetText(engine::Format(core::Language::Get(unit, "Common"), ""));
    }
};

FIELDS(UIMonthlyCombinedSpecialOfferPopup, _timerText, _timeValueText)

}  // namespace shop
