#include <algorithm>

#include "events/tasks/IDailyTaskEventItem.h"
#include "events/tasks/TaskSequenceView.h"
#include "events/windows/UIEventWindow.h"

namespace events {

// Beside the windows around a level: the tasks of an event, and what the level has added to them. A
// LevelPanelsPart puts it there. It stays away while there is nothing new to tell.
class UIDailyTaskMatch3Popup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Refs<TaskSequenceView> tasks;
    bool showCompleted = false;  // also those that were done before the level

    void OpenWindow() override {
        const std::vector<DailyTaskSubEventItem*> news = FindNews();
        std::size_t next = 0;
        for (TaskSequenceView* view : tasks) {
            view->Object().SetActive(next < news.size());
            if (next < news.size()) {
                DailyTaskSubEventItem& task = *news[next++];
                view->Show(task, task.ProgressBeforeLevel);
            }
        }
        if (!news.empty()) {
            UIEventWindow::OpenWindow();
        }
    }

private:
    // Where there are more than have room, those come first to which the level has added something.
    std::vector<DailyTaskSubEventItem*> FindNews() const {
        std::vector<DailyTaskSubEventItem*> news;
        for (const auto& task : dynamic_cast<IDailyTaskEventItem&>(*Item()).RuntimeActiveTasks()) {
            if (showCompleted || task->ProgressBeforeLevel < task->maxProgress) {
                news.push_back(task.get());
            }
        }
        std::ranges::stable_partition(news, [](const DailyTaskSubEventItem* task) {
            return task->Progress > task->ProgressBeforeLevel;
        });
        return news;
    }
};

FIELDS(UIDailyTaskMatch3Popup, tasks, showCompleted)

}  // namespace events
