#include <algorithm>
#include <limits>
#include <utility>

#include "engine/base/Format.h"
#include "engine/motion/Tween.h"
#include "events/CompositeEventItem.h"
#include "events/icons/UIEventNotification.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"
#include "game/Purse.h"
#include "ui/windows/UIMainController.h"

namespace events {

// The icon of an event that collects a currency. What has come along flies up from it.
class UIBattlePassNotification : public UIEventNotification {
    REFLECTED(UIEventNotification)

    engine::Ref<engine::Label> gained;
    std::string textFormat = "+{0}";

    void OnUpdateEvent() override {
        UIEventNotification::OnUpdateEvent();
        const auto* event = dynamic_cast<CompositeEventItem*>(&Item());
        if (const auto* pays = event ? event->GetPart<AdditionalCurrencyTaskLogic>() : nullptr) {
            const int now = game::Purse::Instance()->GetCurrency(pays->currencyType);
            const int before = std::exchange(lastCurrencyValue, now);
            unseen += std::max(now - before, 0);
            if (unseen > 0 && !flight.IsRunning()) {
                flight = Fly().Start();
            }
        }
    }

private:
    // Where somebody can see it.
    engine::Routine Fly() {
        constexpr float Seconds = 1.6f;
        constexpr float Way = 70;
        co_await engine::Until([] { return ui::UIMainController::Instance()->IsEmptyQuenue(); });
        gained->SetText(engine::Format(textFormat, std::exchange(unseen, 0)));
        gained->colour.a = 1;
        gained->Object().SetPosition(start);
        gained->Object().SetActive(true);
        engine::Tween::Fade(gained, 0, Seconds).SetEase(engine::Ease::InCubic);
        co_await engine::Tween::MoveY(gained, start.y + Way, Seconds);
        gained->Object().SetActive(false);
    }

    void WhenCreated() override { start = gained->Object().Position(); }

    int lastCurrencyValue = std::numeric_limits<int>::max();  // before the first look nothing flies
    int unseen = 0;
    engine::Vec3 start;
    engine::RoutineHandle flight;
};

FIELDS(UIBattlePassNotification, gained, textFormat)

}  // namespace events
