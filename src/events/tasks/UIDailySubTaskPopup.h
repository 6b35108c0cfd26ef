#pragma once

#include "events/tasks/TaskSequenceView.h"
#include "shop/Bank.h"
#include "ui/toolkit/TapSeries.h"
#include "ui/widgets/UIPrice.h"

namespace events {

// A task in the window of its event, with a button that starts it, changes it for coins, or takes
// what it brings. Another task that takes its place slides in.
class UIDailySubTaskPopup : public TaskSequenceView {
    REFLECTED(TaskSequenceView)

    engine::Ref<engine::SceneObject> slides;             // all of it
    engine::Refs<engine::SceneObject> changeTaskButton;  // seen until the task is done
    engine::Refs<engine::SceneObject> getRewardButton;   // seen from then on
    engine::Ref<ui::UIPrice> price;
    bool useFlyRewardWindow = true;  // else the player gets it without a word
    shop::PurchaseSource source;

    void SetDataRuntime(DailyTaskSubEventItem& task) override;
    void OnPlayButtonClick();

private:
    void TakeReward();
    void ChangeTask();

    ui::TapSeries taps;
};

}  // namespace events
