#pragma once

#include "events/tasks/TaskSequenceView.h"
#include "events/windows/UIEventWindow.h"
#include "shop/Bank.h"
#include "ui/widgets/UIPrice.h"

namespace events {

// A task in the window of its event, with a button that starts it, changes it for coins, or takes
// what it brings.
class UIDailySubTaskPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<TaskSequenceView> view;
    engine::Refs<engine::SceneObject> changeTaskButton;  // seen until the task is done
    engine::Refs<engine::SceneObject> getRewardButton;   // seen from then on
    engine::Ref<ui::UIPrice> price;
    bool useFlyRewardWindow = true;  // else the player gets it without a word
    shop::PurchaseSource source;

    void OpenWindow() override;
    void UpdateElements();
    void OnPlayButtonClick();

private:
    DailyTaskSubEventItem& Task() const;
    void TakeReward();
    void ChangeTask();
};

}  // namespace events
