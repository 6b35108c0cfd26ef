#include "events/tasks/TaskSequenceView.h"

#include <utility>

#include "rewards/ProductViews.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(TaskSequenceView, _taskDescription, _progress, _progressBar, _uiRewardRoot, _uiTasks)

void TaskSequenceView::SetDataRuntime(DailyTaskSubEventItem& task) {
    Show(task, std::exchange(task.PrevProgress, task.Progress));
}

void TaskSequenceView::Show(DailyTaskSubEventItem& task, int before) {
    ui::SetTextIfThere(_taskDescription, task.Description());
    if (currentDailyTask != &task) {
        currentDailyTask = &task;
        ShowPictures();
        ShowRewards();
    }
    ShowProgress(before);
}

void TaskSequenceView::ShowProgress(int before) const {
    const int now = currentDailyTask->Progress;
    const int goal = currentDailyTask->maxProgress;
    ui::SetTextIfThere(_progress, engine::Format("{0}/{1}", now, goal));
    if (_progressBar) {
        _progressBar->MoveTo(goal, now, before);
    }
}

void TaskSequenceView::ShowPictures() const {
    std::size_t next = 0;
    for (engine::Image* place : _uiTasks) {
        const bool isUsed = next < currentDailyTask->tasksElements.size();
        place->Object().SetActive(isUsed);
        if (isUsed) {
            place->picture = currentDailyTask->tasksElements[next++];
        }
    }
}

void TaskSequenceView::ShowRewards() const {
    if (!_uiRewardRoot) {
        return;
    }
    for (const auto& shown : _uiRewardRoot->Children()) {
        shown->Destroy();
    }
    for (game::Product& product : currentDailyTask->reward.Products()) {
        rewards::ProductViews::Make(product, *_uiRewardRoot);
    }
}

}  // namespace events
