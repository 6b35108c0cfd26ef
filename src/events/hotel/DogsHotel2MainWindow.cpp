/*
 * Shows an event's timed goals as a row of views and lets a video shorten the wait for the current
 * one. OnInit clones a view for each goal, and OpenWindow starts Watch, a coroutine that looks at
 * the event part once a second until the event has ended. When a goal is ready, Watch plays the
 * opening of its view and then calls Take, whose callback refreshes the row. Views and goals are
 * matched by index alone, so both lists must keep the same order.
 */
#include "core/util/InstantiateExtension.h"
#include "events/CompositeEventItem.h"
#include "events/hotel/DogsHotel2RewardItemView.h"
#include "events/hotel/PositionOfOne.h"
#include "events/windows/UILevelsEventPopup.h"
#include "shop/ads/UIVideoButton.h"

namespace events {

// Saves some of the time, for a video.
class DogsHotel2SkipButton : public shop::UIVideoButton {
    REFLECTED(shop::UIVideoButton)

    engine::Ref<DogsHotel2EventPart> goals;

    // The button needs a ready video, a running event and time left on the goal: at 0 seconds
    // there is nothing to skip. Watch calls this on each round, because the time runs down without
    // any other signal.
    void ActivateButton() override {
        button->SetActive(IsReady() && goals && !goals->EventItem->IsEventEnd() &&
                          goals->GetSecondsLeft() > 0);
    }

protected:
    void OnCompleteVideo() override { goals->SkipTime(); }
};

// A row of goals that take their time. When one is ready it opens, here and now, and is taken.
class DogsHotel2MainWindow : public UILevelsEventPopup {
    REFLECTED(UILevelsEventPopup)

    engine::Ref<engine::ScrollView> RewardsScroll;
    engine::Ref<engine::SceneObject> RewardsRoot;
    engine::Ref<DogsHotel2RewardItemView> RewardItemView;  // copied for each goal
    engine::Ref<DogsHotel2SkipButton> skipButton;

    void OpenWindow() override {
        // Reset before the base opens the window, so a gift taken in an earlier showing doesn't
        // bring up the ".Win" text again.
        hasTaken = false;
        UILevelsEventPopup::OpenWindow();
        if (_eventPart) {
            // The handle may still hold the loop of an earlier opening. Two loops at once would
            // both try to open and take the same goal.
            watching.Stop();
            watching = Watch().Start();
        }
    }

protected:
    void OnInit(CompositeEventItem& item) override {
        _eventPart = item.GetPart<DogsHotel2EventPart>();
        skipButton->goals = _eventPart;
        // The list is emptied before the old views are destroyed, so a repeated OnInit starts from
        // nothing and keeps no reference to them.
        for (engine::Ref<DogsHotel2RewardItemView>& old : std::exchange(_rewardElements, {})) {
            old->Object().Destroy();
        }
        for (DogsHotel2RewardData& goal : _eventPart->Rewards) {
            _rewardElements.emplace_back(&core::InstantiateExtension::InstantiateClone(
                *RewardItemView, *RewardsRoot, core::Sibling::SetAsLastSibling, core::CopyIs::On));
            _rewardElements.back()->InitRewardsUI(goal);
        }
        UILevelsEventPopup::OnInit(item);
    }

    void UpdateElements() override {
        using State = DogsHotel2RewardItemView::State;
        UILevelsEventPopup::UpdateElements();
        for (int i = 0; i < std::ssize(_rewardElements); ++i) {
            // Received is asked first, so a taken goal shows as taken even when Current() falls
            // back to its index.
            _rewardElements[i]->UpdateElement(_eventPart->Rewards[i].Received() ? State::Taken
                                              : i == Current()                  ? State::UnderWay
                                                                                : State::Ahead);
        }
        RewardsScroll->SetPosition(
            PositionOfOne(*RewardsScroll, Current(), static_cast<int>(_rewardElements.size())));
        Say(hasTaken ? ".Win" : ".Line");
    }

private:
    int Current() const {
        const DogsHotel2RewardData* goal = _eventPart->CurrentReward();
        // The goal points into Rewards, so the distance from the first element is its index: the
        // third goal gives 2. Without a current goal the result is 0, which keeps it usable as an
        // index as long as there is a goal.
        return goal ? static_cast<int>(goal - _eventPart->Rewards.data()) : 0;
    }

    // What is ready at the event's end it gives by itself. Nobody waits for more after that.
    engine::Routine Watch() {
        while (!Item()->IsEventEnd()) {
            if (_eventPart->IsGoalReady()) {
                // The loop stands still here while the lock breaks, and the event may end in that
                // time. That's why Take asks once more whether the goal is ready.
                co_await _rewardElements[Current()]->Open();
                Take();
            }
            _rewardElements[Current()]->ShowTime(_eventPart->GetSecondsLeft());
            skipButton->ActivateButton();
            co_await engine::Seconds(1);
        }
        // One last call after the loop: the event has ended, so this switches the button off.
        skipButton->ActivateButton();
    }

    // Unless the event has ended meanwhile: then it was given.
    void Take() {
        if (_eventPart->IsGoalReady()) {
            hasTaken = true;
            _eventPart->GiveGoal(Queue::No, [self = engine::Ref(this)](auto&) {
                // The gift may be handed out after the window was closed or destroyed, so both are
                // checked before the views are touched.
                if (self && self->IsWindowVisible()) {
                    self->UpdateElements();
                }
            });
        }
    }

    std::vector<engine::Ref<DogsHotel2RewardItemView>> _rewardElements;
    engine::Ref<DogsHotel2EventPart> _eventPart;
    engine::RoutineHandle watching;
    bool hasTaken = false;  // something since it opened
};

FIELDS(DogsHotel2SkipButton)
FIELDS(DogsHotel2MainWindow, RewardsScroll, RewardsRoot, RewardItemView, skipButton)

}  // namespace events
