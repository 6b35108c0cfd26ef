#include "match3/lessons/FUEAction.h"

#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(FUEAction, data, condition)
FIELDS(FUEPowerupAction)

FUEAction::Chance FUEAction::Look(FUEStep&) {
    return SessionAssistant::IsPlaying() ? Chance::Ready : Chance::Waits;
}

bool FUEAction::IsOver() const {
    const LevelLogic* level = SessionAssistant::Logic();
    return !level || level->IsFinished();
}

// Once the moves are used up the player is asked for more, and that would close what is shown.
bool FUEAction::IsCalm() {
    const LevelLogic* level = SessionAssistant::Logic();
    return SessionAssistant::CanIFinish() && level &&
           (level->IsTimerSession() || level->MovesCount() > 0);
}

}  // namespace match3
