#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "events/tasks/DailyTaskSubEventItem.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// Shows a task: what is to be done, how far the player has come, and what it brings. What the file
// leaves out isn't shown.
class TaskSequenceView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> _taskDescription;
    engine::Ref<engine::Label> _progress;
    engine::Ref<ui::UIProgress> _progressBar;
    engine::Ref<engine::SceneObject> _uiRewardRoot;
    engine::Refs<engine::Image> _uiTasks;  // for the pictures of what it is about

    DailyTaskSubEventItem* Task() const { return currentDailyTask; }

    // What has been added since its event's window last showed it comes before the player's eyes.
    virtual void SetDataRuntime(DailyTaskSubEventItem& task);
    // The same, since then.
    void Show(DailyTaskSubEventItem& task, int before);

private:
    void ShowProgress(int before) const;
    void ShowPictures() const;
    void ShowRewards() const;

    engine::Ref<DailyTaskSubEventItem> currentDailyTask;
};

}  // namespace events
