#include "events/hotel/DogsHotel2EventPart.h"

#include <algorithm>
#include <utility>

#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "core/util/SavedTime.h"
#include "core/util/Whereabouts.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/RewardPart.h"

namespace events {

using core::InvokeHelper;

FIELDS(DogsHotel2RewardData, RewardIndex, WaitTime, Art, Pack)
FIELDS(DogsHotel2EventSaveItem, rewardStartDate, rewardEndDate, currentRewardIndex, receivedRewards)
FIELDS(DogsHotel2EventPart, TimeToSkip, Rewards)

void DogsHotel2EventPart::OnInit() {
    std::ranges::stable_sort(Rewards, {}, &DogsHotel2RewardData::RewardIndex);
    for (DogsHotel2RewardData& goal : Rewards) {
        EventItem->Adopt(goal.Pack, std::to_string(goal.RewardIndex));
    }
    // The one that is waited for may be gone since an update. The next takes over its time.
    if (HasBegun() && !CurrentReward() && !HasAll()) {
        _currentRewardIndex =
            std::ranges::find(Rewards, false, &DogsHotel2RewardData::Received)->RewardIndex;
    }
    check = InvokeHelper::Invoke(engine::IfAlive(this, &DogsHotel2EventPart::CheckTime), 1,
                                 core::Repeat::Again);
}

void DogsHotel2EventPart::OnReset() {
    InvokeHelper::StopRepeatedInvoke(std::exchange(check, 0));
}

// Its window opens by itself when a goal is ready, but never over a level.
void DogsHotel2EventPart::CheckTime() {
    const bool isReady = IsGoalReady();
    if (isReady && !isTold && core::Whereabouts::IsInPark()) {
        EventItem->ShowPopup();
        isTold = true;
    }
    isTold = isTold && isReady;
}

// --- how far it is

DogsHotel2RewardData* DogsHotel2EventPart::CurrentReward() {
    return engine::FindIn(Rewards, _currentRewardIndex, &DogsHotel2RewardData::RewardIndex);
}

std::int64_t DogsHotel2EventPart::GetSecondsLeft() {
    const DogsHotel2RewardData* goal = CurrentReward();
    return goal ? std::max<std::int64_t>(core::SavedTime::Left(_rewardEndDate, goal->WaitTime), 0)
                : 0;
}

bool DogsHotel2EventPart::IsGoalReady() {
    const DogsHotel2RewardData* goal = CurrentReward();
    return goal && !goal->Received() && GetSecondsLeft() == 0;
}

bool DogsHotel2EventPart::HasAll() const {
    return std::ranges::all_of(Rewards, &DogsHotel2RewardData::Received);
}

void DogsHotel2EventPart::StartNextGoal(int after) {
    if (DogsHotel2RewardData* done = CurrentReward()) {
        done->SetReceived(true);
    }
    auto next = std::ranges::upper_bound(Rewards, after, {}, &DogsHotel2RewardData::RewardIndex);
    if (next != Rewards.end()) {
        _currentRewardIndex = next->RewardIndex;
        _rewardStartDate = core::DateTimeUtils::GetCurrentTime();
        _rewardEndDate = _rewardStartDate + next->WaitTime;
    } else if (auto* events = EventController::Instance()) {
        events->UpdateEvents();  // with the last one it is over
    }
}

// --- what it brings

void DogsHotel2EventPart::GiveGoal(ui::UIPopupWindow::Queue queue, core::PopupCallback closed) {
    const int index = _currentRewardIndex;
    HandOut::Give(CurrentReward()->Pack, [this, index] { StartNextGoal(index); },
                  {.queue = queue, .closed = std::move(closed)});
    auto* gifts = EventItem->GetPart<RewardPart>();
    for (int i = 0; gifts && i < std::ssize(gifts->rewards); ++i) {
        if (gifts->rewards[i].level == index && !gifts->IsReceived(i)) {
            gifts->ShowReward(i, nullptr, queue, HandOut::Hamper);
        }
    }
}

// Whoever has waited long enough gets it, though the window can't be opened any more.
void DogsHotel2EventPart::EndEvent() {
    if (IsGoalReady()) {
        GiveGoal(ui::UIPopupWindow::Queue::Yes);
    }
}

// --- in the save

void DogsHotel2EventPart::Load(const EventData::SEvent& record) {
    if (auto* own = dynamic_cast<const DogsHotel2EventSaveItem*>(&record)) {
        _rewardStartDate = own->rewardStartDate;
        _rewardEndDate = own->rewardEndDate;
        _currentRewardIndex = own->currentRewardIndex;
        for (DogsHotel2RewardData& goal : Rewards) {
            goal.SetReceived(std::ranges::count(own->receivedRewards, goal.RewardIndex) > 0);
        }
    }
}

void DogsHotel2EventPart::Save(EventData::SEvent& record) const {
    if (auto* own = dynamic_cast<DogsHotel2EventSaveItem*>(&record)) {
        own->rewardStartDate = _rewardStartDate;
        own->rewardEndDate = _rewardEndDate;
        own->currentRewardIndex = _currentRewardIndex;
        for (const DogsHotel2RewardData& goal : Rewards) {
            if (goal.Received()) {
                own->receivedRewards.push_back(goal.RewardIndex);
            }
        }
    }
}

}  // namespace events
