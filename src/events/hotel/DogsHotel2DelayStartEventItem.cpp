#include "events/EventController.h"
#include "events/SpecialEventItem.h"

namespace events {

// Counts the time until another event. When that has come, its icon makes room at once.
class DogsHotel2DelayStartEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    void NotificationTimerEnd() override {
        EventController::Instance()->EndOnce(*this);
        SpecialEventItem::NotificationTimerEnd();
    }
};

FIELDS(DogsHotel2DelayStartEventItem)

}  // namespace events
