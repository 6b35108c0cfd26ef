#pragma once

#include <string>
#include <vector>

#include "core/types/ComparerType.h"
#include "core/types/Match3Type.h"
#include "engine/data/Fields.h"

namespace match3 {

using core::Compare;
using core::ComparerType;

// A level of a line, on which something depends.
struct LevelCondition {
    REFLECTED()
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3TypeKey;
    int match3Level = 0;
    std::string abGroup;

    // The player is at `level` of that line: GreaterEqual holds from this level on.
    bool IsReady(ComparerType comparer, core::Match3Type type, const std::string& key,
                 int level) const;
    bool IsEqual(core::Match3Type type, const std::string& key, int level) const;
};

struct LevelInfo {
    REFLECTED()
    core::Match3Type match3Type = core::Match3Type::Default;
    std::string match3TypeKey;
};

// How far the player is on several lines together.
struct LevelSumCondition {
    REFLECTED()
    std::vector<LevelInfo> levelBranches;
    ComparerType comparerType = ComparerType::Equal;
    int level = 0;

    // For a level of that line. Here the player's sum stands on the right: GreaterEqual holds up to
    // this level.
    bool IsReady(core::Match3Type type, const std::string& key) const;
};

// Levels that an event offers, with those drawn for it so far.
struct LevelBlock {
    REFLECTED()
    core::Match3Type blockType = core::Match3Type::Default;
    std::string blockKey;
    int stage = 0;
    int currentLevel = 0;
    int minLevel = 0;
    int maxLevel = 0;
    std::vector<int> randomGeneratedLevels;

    int GetLastLevel() const {
        return randomGeneratedLevels.empty() ? 0 : randomGeneratedLevels.back();
    }
    int GetGeneratedLevelsCount() const { return static_cast<int>(randomGeneratedLevels.size()); }
};

}  // namespace match3
