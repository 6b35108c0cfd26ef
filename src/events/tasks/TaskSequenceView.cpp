#include "events/tasks/TaskSequenceView.h"

#include <utility>

#include "mainscreen/ProductViews.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(TaskSequenceView, _taskDescription, _progress, _progressBar, _uiRewardRoot, _uiTasks)

void TaskSequenceView::SetDataRuntime(DailyTaskSubEventItem& task) {
    ShowProgress(task, std::exchange(task.PrevProgress, task.Progress));
    if (currentDailyTask != &task) {
        currentDailyTask = &task;
        ui::SetTextIfThere(_taskDescription, task.Description());
        ShowPictures();
        ShowRewards();
    }
}

void TaskSequenceView::ShowProgress(const DailyTaskSubEventItem& task, int before) const {
    ui::SetTextIfThere(_progress, engine::Format("{0}/{1}", task.Progress, task.maxProgress));
    if (_progressBar) {
        _progressBar->SetData(task.maxProgress, task.Progress, before, before != task.Progress,
                              false);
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
        mainscreen::ProductViews::Make(product, *_uiRewardRoot);
    }
}

}  // namespace events
