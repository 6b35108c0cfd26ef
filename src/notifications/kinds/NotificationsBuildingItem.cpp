#include "engine/base/FindIn.h"
#include "notifications/NotificationsItem.h"
#include "story/quests/Today.h"

namespace notifications {

// Of a quest that builds nothing.
struct OwnWords {
    REFLECTED()
    std::string quest;
    NotificationsLocalizationPair body;
};

FIELDS(OwnWords, quest, body)

// Something in the story has taken its time.
class NotificationsBuildingItem : public NotificationsItem {
    REFLECTED(NotificationsItem)

    std::vector<OwnWords> own;

    void Notify() const override {
        story::Day* today = story::Today();
        if (!today) {
            return;
        }
        for (const auto& [id, quest] : today->Quests) {
            if (quest->Status == story::Quest::State::Building && quest->GetRemainingTime() > 0) {
                const OwnWords* words = engine::FindIn(own, id, &OwnWords::quest);
                Schedule(quest->GetEndTime(), (words ? words->body : body).ToString());
            }
        }
    }
};

FIELDS(NotificationsBuildingItem, own)

}  // namespace notifications
