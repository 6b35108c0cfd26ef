#include <algorithm>

#include "engine/base/FindIn.h"
#include "events/CompositeEventItem.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"

namespace events {

// Tells the widgets of an event's window how far the player has come on its levels:
//
//     + UISpecialEventPopup ..., progressEvent news.CallEvents
class UIRewardEvents : public engine::Component {
    REFLECTED(engine::Component)

    engine::Event<int> OnLevelNow;            // the one that is next
    engine::Event<int> OnGetRewardEvent;      // the number of a gift that is due
    engine::Event<int> OnNearestRewardEvent;  // so many levels to the next gift
    engine::Event<> OnFinishEvent;            // no gift lies ahead
    engine::Event<> OnGetFinishReward;        // all were given

    void CallEvents(CompositeEventItem* event);
};

FIELDS(UIRewardEvents, OnLevelNow, OnGetRewardEvent, OnNearestRewardEvent, OnFinishEvent,
       OnGetFinishReward)
METHODS(UIRewardEvents, CallEvents)

void UIRewardEvents::CallEvents(CompositeEventItem* event) {
    const auto* levels = event->GetPart<LevelEventPart>();
    const auto* gifts = event->GetPart<RewardPart>();
    if (!levels || !gifts) {
        return;
    }
    const int won = levels->GetCurrentLevel();
    OnLevelNow(won + 1);
    if (int due = gifts->FindDue(levels->Progress); due >= 0) {
        OnGetRewardEvent(due);
    }
    auto next = std::ranges::find_if(gifts->rewards, [won](auto& one) { return one.level > won; });
    if (next == gifts->rewards.end()) {
        OnFinishEvent();
    } else {
        OnNearestRewardEvent(next->level - won);
    }
    if (gifts->IsAllRewardsReceived()) {
        OnGetFinishReward();
    }
}

}  // namespace events
