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

bool FUEAction::IsCalm() {
    return SessionAssistant::CanIFinish();
}

}  // namespace match3
