/*
 * Raises an event's progress at the moment when a level's rewards are sent, then lets the base
 * class go on with them. The kind with a window also holds back the end of the level.
 */
#include "events/parts/Match3TaskLogic.h"

#include "ui/windows/UIMainController.h"
#include "ui/windows/WindowName.h"

namespace events {

FIELDS(Match3TaskLogic, match3Data, maxProgress, progressStep)

void Match3TaskLogic::SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) {
    // With a maximum of 3 and a step of 1 it goes 1, 2, 3 and stays there; a maximum of 0 counts
    // nothing.
    if (Progress < maxProgress) {
        Progress += progressStep;
    }
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
}

// The end of the level waits until a window of the event is closed.
class Match3TaskLogicWithWindow : public Match3TaskLogic {
    REFLECTED(Match3TaskLogic)

    ui::WindowName m_WindowId;

    engine::Routine FinishLevelRoutine() override {
        CompleteLevel();
        return WaitUntilClosed(ui::UIMainController::FindWindow(m_WindowId));
    }

private:
    static engine::Routine WaitUntilClosed(engine::Ref<ui::UIBaseWindow> window) {
        // A window that is missing, or goes away meanwhile, ends the wait too.
        co_await engine::Until([window] { return !window || window->IsWindowCompletelyClosed(); });
    }
};

FIELDS(Match3TaskLogicWithWindow, m_WindowId)

}  // namespace events
