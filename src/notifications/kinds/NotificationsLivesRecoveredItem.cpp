#include "game/Lives.h"
#include "notifications/NotificationsItem.h"

namespace notifications {

// All lives are back.
class NotificationsLivesRecoveredItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    void Notify() const override {
        std::int64_t fullTime = 0;
        if (game::Lives::Instance()->IsWaitingForNextHeart(fullTime)) {
            Schedule(fullTime);
        }
    }
};

FIELDS(NotificationsLivesRecoveredItem)

}  // namespace notifications
