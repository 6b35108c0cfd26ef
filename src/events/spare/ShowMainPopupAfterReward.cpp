#include <iterator>

#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"

namespace events {

// Leads back to the event's window once a gift was taken.
class ShowMainPopupAfterReward : public EventPart {
    REFLECTED(EventPart)

    bool ignoreLastReward = false;  // after that one there is nothing to come back for

    void OnInit() override {
        m_rewardPart = EventItem->GetPart<RewardPart>();
        if (m_rewardPart) {
            m_rewardPart->OnReceivedReward.Add(this, &ShowMainPopupAfterReward::SaveLastReward);
        }
    }

    void UpdateEvent() override {
        if (lastReward >= 0 && !(ignoreLastReward && IsLast())) {
            lastReward = None;
            EventItem->ShowPopup();
        }
    }

    void OnDisable() override {
        if (m_rewardPart) {
            m_rewardPart->OnReceivedReward.RemoveAll(this);
        }
    }

private:
    static constexpr int None = -1;

    void SaveLastReward(int index) { lastReward = index; }
    bool IsLast() const { return lastReward + 1 == std::ssize(m_rewardPart->rewards); }

    engine::Ref<RewardPart> m_rewardPart;
    int lastReward = None;
};

FIELDS(ShowMainPopupAfterReward, ignoreLastReward)

}  // namespace events
