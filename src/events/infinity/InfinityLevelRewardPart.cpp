#include "events/infinity/InfinityLevelRewardPart.h"

#include "core/util/Whereabouts.h"
#include "engine/base/Random.h"
#include "events/CompositeEventItem.h"
#include "events/HandOut.h"
#include "events/infinity/InfinityLevelEventPart.h"

namespace events {

FIELDS(InfinityLevelRewardPart, rewardsList)

void InfinityLevelRewardPart::OnInit() {
    EventItem->Adopt(rewardsList);
    levels = EventItem->GetPart<InfinityLevelEventPart>();
}

// The one that was drawn may be gone since an update.
game::ProductsPackWithWeight& InfinityLevelRewardPart::GetReward() {
    if (rewardIndexes.empty() || rewardIndexes[0] >= std::ssize(rewardsList.ChildPacks())) {
        rewardIndexes.resize(1);
        rewardsList.WeightedPacks().GetRandomWeightedItem(engine::Random::Rules(),
                                                          &rewardIndexes[0]);
    }
    return rewardsList.ChildPacks().at(rewardIndexes[0]);
}

void InfinityLevelRewardPart::UpdateEvent() {
    if (levels->IsStageDone()) {
        EventItem->Afterwards([this] { GiveInPark(); });
    }
}

// The last level may have been won when the time was up.
void InfinityLevelRewardPart::EndEvent() {
    if (EventItem->IsStarted()) {
        levels->UpdateStage();
        Give();
    }
}

// Behind the event's window, which shows the level that has earned it.
void InfinityLevelRewardPart::GiveInPark() {
    if (core::Whereabouts::IsInPark()) {
        Give();
    }
}

void InfinityLevelRewardPart::Give() {
    while (levels->IsStageDone()) {
        HandOut::Give(GetReward(),
                      [this] {
                          rewardIndexes.clear();
                          levels->IncreaseStage();
                      },
                      {});
    }
}

}  // namespace events
