#pragma once

#include "events/tasks/TaskView.h"
#include "events/windows/UICollectEventWindowBase.h"
#include "events/windows/UIGift.h"
#include "ui/widgets/UIStateElement.h"

namespace events {

class BaseVelmPartyEventItem;

// The window of a party: its days, what is to be done on one of them, and how far it is to the
// gifts.
class UIVelmPartyTaskWindow : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    ui::WindowName _rewardWindowId = "HamperPopup";
    engine::Refs<TaskView> _tasksView;  // as many as a day has tasks
    // One for each day: another one, the chosen, closed, and one where a reward waits.
    engine::Refs<ui::UIStateElement> _tabs;
    engine::Refs<ui::UIProgress> _progressBar;         // how many rewards were taken
    engine::Ref<engine::SceneObject> _helpersObjects;  // a UIProgress in there is told the day
    std::vector<UIGift> goals;
    engine::Ref<engine::Label> descriptionText;

    void Init(CompositeEventItem& item) override;
    void OpenWindow() override;
    void SetDay(int day);
    void ShowReward(DailyTaskSubEventItem& task);
    void ShowTooltip(int index) override;

private:
    BaseVelmPartyEventItem& Party() const;
    int MaxAvailableTabNumber() const;
    int FindDayToDo() const;
    int StateOf(int day) const;
    void UpdateContent();
    void ShowDay();
    void GoOn();
    void ReceiveGiftIfPossible();

    int _currentDayTab = 1;
    int rewardsShown = 0;
    bool hasHelped = false;  // since it opened
};

}  // namespace events
