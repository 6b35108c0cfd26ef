#include "events/parts/TaskPanelAnimationPart.h"

#include "core/graph/Holds.h"
#include "events/CompositeEventItem.h"
#include "levelscreen/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"

namespace events {

FIELDS(TaskPanelAnimationPart, _taskPanelAnimationSource, condition, _match3Data, _isExclude)

// It stays until the next level begins: nobody vanishes before the eyes of the player.
void TaskPanelAnimationPart::OnInit() {
    match3::SessionAssistant::OnSessionStart.Add(this,
                                                 &TaskPanelAnimationPart::ActivatePanelAnimation);
}

void TaskPanelAnimationPart::OnReset() {
    match3::SessionAssistant::OnSessionStart.RemoveAll(this);
    DeactivatePanelAnimation();
}

bool TaskPanelAnimationPart::IsAvailable() const {
    return core::HoldsIfThere(condition) &&
           (_match3Data.empty() || Match3EventData::HavePlayedLevel(_match3Data) != _isExclude);
}

void TaskPanelAnimationPart::ActivatePanelAnimation() {
    DeactivatePanelAnimation();
    const bool isShown = EventItem->IsAvailableAndInited() && IsAvailable();
    engine::Template* source = isShown ? Source() : nullptr;
    levelscreen::HUDController* hud = levelscreen::HUDController::Instance();
    if (source && hud && hud->taskPanelAnimation) {
        hud->taskPanelAnimation->SetActive(false);
        instance = &source->Make(hud->taskPanelAnimation->Parent());
    }
}

void TaskPanelAnimationPart::DeactivatePanelAnimation() {
    if (!instance) {
        return;
    }
    instance->Destroy();
    levelscreen::HUDController* hud = levelscreen::HUDController::Instance();
    if (hud && hud->taskPanelAnimation) {
        hud->taskPanelAnimation->SetActive(true);
    }
}

}  // namespace events
