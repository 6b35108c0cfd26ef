/*
 * Holds the state flags that mechanics share, and lets one that becomes complete ask the level to
 * check for a win.
 */
#include "match3/levels/mechanics/LevelMiniLogic.h"

#include "engine/scene/Routines.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(LevelMiniLogic)

void LevelMiniLogic::ResetAll() {
    _playing = true;
    _complete = _failed = _finished = false;
    engine::Routines::Current().StopAllOf(*this);
}

void LevelMiniLogic::BecomeComplete() {
    // Set first, so that IsComplete() already answers yes during the check.
    _complete = true;
    if (LevelLogic* level = SessionAssistant::Logic()) {
        level->CheckComplete();
    }
}

engine::Routine LevelMiniLogic::MainRoutine() {
    co_return;
}

}  // namespace match3
