/*
 * Looks up the fails of the level at Place::Level() by its key, with answers of its own for a
 * trial level and before progress is loaded.
 */
#include "match3/levels/choice/LevelLosses.h"

#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Place.h"

namespace match3 {

int LevelLosses::Count() {
    if (!game::GameController::IsProgressLoaded()) {
        return withoutSave;
    }
    const game::PlayedLevel& level = game::Place::Level();
    return level.isTrial ? 0 : game::LevelLines::Instance()->GetMatch3Fails(level.key);
}

}  // namespace match3
