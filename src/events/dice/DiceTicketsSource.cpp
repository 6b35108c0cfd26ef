#include "core/util/Settings.h"
#include "events/EventController.h"
#include "events/SpecialEventSettings.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "game/Purse.h"
#include "game/products/CurrencySource.h"

namespace events {

// Stamps for the dice board.
class DiceTicketsSource : public game::CurrencySource {
    REFLECTED(game::CurrencySource)

    static constexpr const char* Event = "DiceEvent";

    bool CanBeDone() const override {
        const EventItem* event = EventController::Find(Event);
        return event && event->IsStarted() && !event->IsEventEnd();
    }
    // They may have been paid for in the board's last minute. Then they are what its end makes of
    // all stamps.
    void DoAction(int count) override {
        if (CanBeDone()) {
            return CurrencySource::DoAction(count);
        }
        const auto event = core::Settings::Get<SpecialEventSettings>().GetItem(Event);
        if (auto* special = dynamic_cast<CompositeEventItem*>(event.get())) {
            special->GetPart<DiceEventPart>()->Worth(count).Use();
        }
    }
};

FIELDS(DiceTicketsSource)

}  // namespace events
