#include "events/battlepass/BuySeasonIapEventPart.h"

#include <algorithm>
#include <cstdlib>

#include "events/CompositeEventItem.h"
#include "game/save/SavePart.h"

namespace events {

FIELDS(BuySeasonIapEventPart)

std::string BuySeasonIapEventPart::Key() const {
    return EventItem->id + ".closed";
}

void BuySeasonIapEventPart::CloseSeason() const {
    game::Saved<EventData>().GetPrefs().SetString(Key(),
                                                  std::to_string(EventItem::GetCurrentTime() + 1));
}

// A season for which the player never came was worth nothing.
void BuySeasonIapEventPart::EndEvent() {
    if (EventItem->IsStarted()) {
        CloseSeason();
    }
}

std::int64_t BuySeasonIapEventPart::SoldSince() const {
    const std::string closed = game::Saved<EventData>().GetPrefs().GetString(Key());
    const std::int64_t start = BuyIapEventPart::SoldSince();
    return closed.empty() ? start : std::min<std::int64_t>(start, std::atoll(closed.c_str()));
}

}  // namespace events
