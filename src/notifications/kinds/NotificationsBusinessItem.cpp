#include <map>

#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "notifications/NotificationsItem.h"
#include "park/stalls/BuildManager.h"
#include "park/stalls/TimedBusinessItem.h"

namespace notifications {

// A stall can be emptied. Its id stands for {0}; without that several stalls have the same words,
// and the first one says them.
class NotificationsBusinessItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    void Notify() const override {
        park::BuildManager* stalls = park::BuildManager::Instance();
        if (!stalls) {
            return;
        }
        std::map<std::string, std::int64_t> soonest;
        for (const auto& item : stalls->items) {
            auto* stall = dynamic_cast<park::TimedBusinessItem*>(item.get());
            if (stall && stall->IsBuilt() && !stall->Ready()) {
                const auto [said, isNew] = soonest.try_emplace(
                    engine::Format(body.ToString(), stall->id), stall->GetLeftTime());
                said->second = std::min(said->second, stall->GetLeftTime());
            }
        }
        for (const auto& [text, left] : soonest) {
            Schedule(core::DateTimeUtils::GetCurrentTime() + left, text);
        }
    }
};

FIELDS(NotificationsBusinessItem)

}  // namespace notifications
