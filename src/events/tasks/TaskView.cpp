#include "events/tasks/TaskView.h"

#include "events/tasks/UIVelmPartyTaskWindow.h"
#include "events/tasks/VelmPartyActionPart.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(TaskView, _buttonPlay, _buttonClaim, _viewTaskActive, _viewTaskRewarded)
METHODS(TaskView, Perform, Claim)

void TaskView::SetDataRuntime(DailyTaskSubEventItem& task) {
    TaskSequenceView::SetDataRuntime(task);
    ui::SetActiveIfThere(_viewTaskActive, !task.isRewardReceived);
    ui::SetActiveIfThere(_viewTaskRewarded, task.isRewardReceived);
    _buttonPlay->SetActive(!task.IsDone());
    _buttonClaim->SetActive(task.IsRewardDue());
}

void TaskView::Perform() {
    if (auto* way = Task() ? Task()->GetPart<VelmPartyActionPart>() : nullptr) {
        way->Perform(*Object().FindAbove<ui::UIPopupWindow>());
    }
}

void TaskView::Claim() {
    if (Task()) {
        Object().FindAbove<UIVelmPartyTaskWindow>()->ShowReward(*Task());
    }
}

}  // namespace events
