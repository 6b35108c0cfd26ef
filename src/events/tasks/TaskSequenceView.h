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

    // What has been added since a window last showed it comes before the player's eyes.
    virtual void SetDataRuntime(DailyTaskSubEventItem& task);
    void ShowProgress(const DailyTaskSubEventItem& task, int before) const;

protected:
    engine::Ref<DailyTaskSubEventItem> currentDailyTask;

private:
    void ShowPictures() const;
    void ShowRewards() const;
};

}  // namespace events
