#pragma once

#include "events/parts/TaskPanelAnimationPart.h"
#include "events/pets/TaskPanelHelperView.h"

namespace events {

class Match3LogicHelperPart;

// Shows an event's helper beside the board, when one comes along. The root of his file is a
// TaskPanelHelperView.
class TaskPanelHelperPart : public TaskPanelAnimationPart {
    REFLECTED(TaskPanelAnimationPart)

    TaskPanelHelperView* GetHelperView() const;  // null while he isn't seen

    void OnInit() override;
    bool IsAvailable() const override;

protected:
    Match3LogicHelperPart* FindActive() const;

private:
    void SetProgress();
    void SetLevelSettings();
};

}  // namespace events
