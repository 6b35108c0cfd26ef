#include "levelscreen/lessons/FUEAction.h"

#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

using match3::SessionAssistant;

FIELDS(FUEAction, data, condition)
FIELDS(FUEPowerupAction)

FUEAction::Chance FUEAction::Look(FUEStep&) {
    return SessionAssistant::IsPlaying() ? Chance::Ready : Chance::Waits;
}

bool FUEAction::IsOver() const {
    const match3::LevelLogic* level = SessionAssistant::Logic();
    return !level || level->IsFinished();
}

// Once the moves are used up the player is asked for more, and that would close what is shown.
bool FUEAction::IsCalm() {
    const match3::LevelLogic* level = SessionAssistant::Logic();
    return SessionAssistant::CanIFinish() && level &&
           (level->IsTimerSession() || level->MovesCount() > 0);
}

}  // namespace levelscreen
