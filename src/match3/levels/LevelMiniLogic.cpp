/*
 * Gives level mechanics their shared start: flags as in a running level, none of their routines
 * going, and a main routine that ends at once.
 */
#include "match3/levels/LevelMiniLogic.h"

#include "engine/scene/Routines.h"

namespace match3 {

FIELDS(LevelMiniLogic)

void LevelMiniLogic::ResetAll() {
    _playing = true;
    _complete = _failed = _finished = false;
    engine::Routines::Current().StopAllOf(*this);
}

engine::Routine LevelMiniLogic::MainRoutine() {
    co_return;
}

}  // namespace match3
