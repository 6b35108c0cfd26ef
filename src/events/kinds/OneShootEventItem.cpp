#include "events/kinds/OneShootEventItem.h"

#include "events/parts/RewardPart.h"

namespace events {

FIELDS(OneShootEventItem)

bool OneShootEventItem::IsAvailable() {
    auto* gifts = GetPart<RewardPart>();
    return gifts && !gifts->IsAllRewardsReceived();
}

// Also called when the list of events comes late.
void OneShootEventItem::StartEvent() {
    SpecialEventItem::StartEvent();
    if (IsAvailable()) {
        ShowPopup();
    }
}

}  // namespace events
