/*
 * Draws one goal of the row: its gift, its time and the state of its lock. UpdateElement sets
 * everything at once from a state, while Open plays the change from locked to open over time.
 */
#include "events/hotel/DogsHotel2RewardItemView.h"

#include "game/TextUtils.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(DogsHotel2RewardItemView, _mainImage, art, _lockedStatus, _unlockedStatus, _boughtStatus,
       underWay, timeText, _lockAnimator, _unlockProperty, disableLockBackTime)

void DogsHotel2RewardItemView::InitRewardsUI(DogsHotel2RewardData& goal) {
    art->picture = goal.Art;
    _mainImage->ShowPack(goal.Pack);
    ShowTime(goal.WaitTime);
}

void DogsHotel2RewardItemView::UpdateElement(State state) {
    ShowOpen(state == State::Taken);
    ui::SetActiveIfThere(underWay, state == State::UnderWay);
    _boughtStatus->SetActive(state == State::Taken);
    // The gift's picture makes way once it is taken.
    _mainImage->Object().SetActive(state != State::Taken);
}

void DogsHotel2RewardItemView::ShowOpen(bool open) {
    _lockedStatus->SetActive(!open);
    _unlockedStatus->SetActive(open);
}

void DogsHotel2RewardItemView::ShowTime(std::int64_t seconds) {
    timeText->SetText(game::TextUtils::SecondsToText(seconds));
}

// The lock is swapped for the open view only after the animation had its time, 1.3 seconds by
// default. The caller awaits this before it gives the goal.
engine::Routine DogsHotel2RewardItemView::Open() {
    _lockAnimator->SetTrigger(_unlockProperty);
    co_await engine::Seconds(disableLockBackTime);
    ShowOpen(true);
}

}  // namespace events
