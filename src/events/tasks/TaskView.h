#pragma once

#include "events/tasks/TaskSequenceView.h"

namespace events {

// A task of a party: on its card are the way to it, its reward, or a tick.
class TaskView : public TaskSequenceView {
    REFLECTED(TaskSequenceView)

    engine::Ref<engine::SceneObject> _buttonPlay;
    engine::Ref<engine::SceneObject> _buttonClaim;
    engine::Refs<engine::SceneObject> _viewTaskActive;
    engine::Refs<engine::SceneObject> _viewTaskRewarded;

    void Perform();  // leads to where it is done
    void Claim();
    void SetDataRuntime(DailyTaskSubEventItem& task) override;
};

}  // namespace events
