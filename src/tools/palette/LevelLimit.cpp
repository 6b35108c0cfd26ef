/*
 * Writes the moves and seconds set for a level into the list of all levels, if they differ from
 * what stands there.
 */
#include "tools/palette/LevelLimit.h"

#include <stdexcept>

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/editor/files/LevelsList.h"

namespace tools {

using match3::LevelLoadController;
using settings::LevelBalance;

void LevelLimit::Save(int levelNumber) {
    const LevelBalance* wanted = LevelLoadController::CurrLevelBalance();
    const settings::LevelBalanceGroup* line = LevelLoadController::CurrLevelBalanceGroup();
    const std::string name = LevelLoadController::LevelName(levelNumber);
    auto* there = line ? engine::FindIn(line->levels, name, &LevelBalance::levelId) : nullptr;
    // With nothing set, or the same numbers as before, there is no need to write, so a list that
    // can't be written does no harm.
    if (!wanted || (there && there->steps == wanted->steps && there->time == wanted->time)) {
        return;
    }
    // An entry has to be there already: a level that the list doesn't have isn't added but throws
    // too.
    if (!there || !LevelFiles::intoSource ||
        !LevelsList::Write(*line, name, {{"steps", wanted->steps}, {"time", wanted->time}})) {
        throw std::runtime_error(
            "The level is saved, but not its moves: the list of all levels can't take them.");
    }
    // Reached only after a successful write; what is held in memory dates from before it.
    LevelLoadController::_levelsBalance.reset();
}

}  // namespace tools
