#pragma once

#include <string>

#include "match3/levels/conditions/LevelCondition.h"

namespace match3 {

// What the records of a player's levels need and the save doesn't have: an id for each attempt at
// a level, and the level that was played last. Kept in the preferences.
class Match3Internal {
public:
    static constexpr const char* MATCH3_PREFIX = "match3.";
    static constexpr const char* LAST_LEVEL_TYPE = "last_level_type";
    static constexpr const char* LAST_LEVEL_KEY = "last_level_key";
    static constexpr const char* LAST_LEVEL = "last_level";

    // "Default..12": the main line has an empty key.
    std::string GetLevelInfo(core::Match3Type levelType, const std::string& levelKey,
                             int level) const;

    // The same until it is cleared.
    std::string GetInternalId(core::Match3Type levelType, const std::string& levelKey, int level);
    std::string GenerateActualId(core::Match3Type levelType, const std::string& levelKey,
                                 int level);
    void ClearId(core::Match3Type levelType, const std::string& levelKey, int level);

    // At first the main line's first.
    LevelCondition LastLevel();
    void SetLastLevel(const LevelCondition& level);
};

}  // namespace match3
