#include "events/tasks/IDailyTaskEventItem.h"
#include "events/tasks/TaskSequenceView.h"
#include "events/windows/UIEventWindow.h"

namespace events {

// Beside the windows around a level: the tasks of an event, and what the level has added to them. A
// UIEventPart puts it there. It stays away while there is nothing new to tell.
class UIDailyTaskMatch3Popup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Refs<TaskSequenceView> tasks;
    bool showCompleted = false;  // also those that were done before the level

    void OpenWindow() override {
        const auto& running = dynamic_cast<IDailyTaskEventItem&>(*Item()).RuntimeActiveTasks();
        bool isWorthShowing = false;
        std::size_t next = 0;
        for (TaskSequenceView* view : tasks) {
            DailyTaskSubEventItem* task = next < running.size() ? running[next++].get() : nullptr;
            const bool isShown = task && IsNews(*task);
            view->Object().SetActive(isShown);
            if (isShown) {
                view->SetDataRuntime(*task);
                view->ShowProgress(*task, task->ProgressBeforeLevel);
                isWorthShowing = true;
            }
        }
        if (isWorthShowing) {
            UIEventWindow::OpenWindow();
        }
    }

private:
    bool IsNews(const DailyTaskSubEventItem& task) const {
        return showCompleted || task.ProgressBeforeLevel < task.maxProgress;
    }
};

FIELDS(UIDailyTaskMatch3Popup, tasks, showCompleted)

}  // namespace events
