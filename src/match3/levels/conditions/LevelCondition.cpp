/*
 * Checks a player's level against conditions that settings give, on one line of levels or on the
 * sum of several. The sum takes its levels from LevelLines itself, while the single condition is
 * handed the level by its caller.
 */
#include "match3/levels/conditions/LevelCondition.h"

#include <algorithm>

#include "game/LevelLines.h"
#include "settings/levels/AdditionalMatch3Data.h"

namespace match3 {

FIELDS(LevelCondition, match3Type, match3TypeKey, match3Level, abGroup)
FIELDS(LevelInfo, match3Type, match3TypeKey)
FIELDS(LevelSumCondition, levelBranches, comparerType, level)
FIELDS(LevelBlock, blockType, blockKey, stage, currentLevel, minLevel, maxLevel,
       randomGeneratedLevels)

bool LevelCondition::IsReady(ComparerType comparer, core::Match3Type type, const std::string& key,
                             int level) const {
    return type == match3Type && key == match3TypeKey && Compare(level, comparer, match3Level);
}

bool LevelCondition::IsEqual(core::Match3Type type, const std::string& key, int level) const {
    return IsReady(ComparerType::Equal, type, key, level);
}

// A line on which nothing was won yet adds nothing.
static int LevelsOn(const LevelInfo& line) {
    game::LevelLines* lines = game::LevelLines::Instance();
    if (!lines) {
        return 0;
    }
    int level = lines->GetMatch3Level();
    if (line.match3Type != core::Match3Type::Default || !line.match3TypeKey.empty()) {
        const settings::AdditionalMatch3Data* saved = lines->GetMatch3Data(line.match3TypeKey);
        // The saved data is found by key alone, so its type is checked as well; another type
        // counts as no data.
        level = saved && saved->type == line.match3Type ? saved->level : -1;
    }
    // Level 1 means that nothing was won yet: a player at 1 and 12 on two lines has a sum of 12,
    // not 13.
    return level > 1 ? level : 0;
}

bool LevelSumCondition::IsReady(core::Match3Type type, const std::string& key) const {
    bool isMeant = std::ranges::any_of(levelBranches, [&](const LevelInfo& line) {
        return line.match3Type == type && line.match3TypeKey == key;
    });
    int sum = 0;
    for (const LevelInfo& line : levelBranches) {
        sum += LevelsOn(line);
    }
    // The line asked about must be among the branches, so an empty list never holds.
    return isMeant && Compare(level, comparerType, sum);
}

}  // namespace match3
