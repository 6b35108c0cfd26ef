#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/data/Fields.h"

namespace core {
enum class SoftCurrencyType;
}  // namespace core

namespace settings {

// --- Which levels there are, and what each gives.

struct LevelReward {
    REFLECTED()
    core::SoftCurrencyType type{};  // stars
    int count = 0;
};

struct LevelBalance {
    REFLECTED()
    int capacity = 0;
    std::string levelId;  // its file
    int coins = 0;
    int steps = 0;
    int time = 0;  // seconds; with no steps it is played against the clock
    bool withoutReward = false;
    std::vector<LevelReward> levelRewards;
    int boosterStep = 0;
    bool share = false;
    int levelVersion = 0;
    int d = 0;  // how hard it is, in percent
    int levelDate = 0;
    int complexity = 0;  // chooses the level's windows
};

// A line of levels.
struct LevelBalanceGroup {
    REFLECTED()
    core::Match3Type type = core::Match3Type::Default;
    std::string key;
    int typeId = 0;
    std::string difficultySchema;
    std::vector<LevelBalance> levels;
};

struct LevelsBalance {
    REFLECTED()
    std::vector<LevelBalanceGroup> groups;
};

// --- Other files of a level for groups of players.

struct ABLevelVariant {
    REFLECTED()
    std::string filename;
};

struct ABLevel {
    REFLECTED()
    std::string key;
    std::vector<ABLevelVariant> variants;
};

struct ABGroup {
    REFLECTED()
    std::string groupId;
    std::string difficultySchema;
    std::vector<ABLevel> levels;
};

struct LevelSchemeGroup {
    REFLECTED()
    core::Match3Type type = core::Match3Type::Default;
    std::string key;
    std::vector<ABGroup> abGroups;
};

struct LevelsScheme {
    REFLECTED()
    std::vector<LevelSchemeGroup> groups;
};

// --- Other files of a level for those who needed so many attempts before.

struct DifficultyOverrideAttempts {
    REFLECTED()
    int prevDifficulty = 0;
    int minAttempts = 0;
    int maxAttempts = 0;
};

struct DifficultyOverrideLevel {
    REFLECTED()
    std::string levelId;
    std::string fileName;
};

struct DifficultyOverrideGroup {
    REFLECTED()
    int fromLevel = 0;
    int toLevel = 0;  // included
    int difficulty = 0;
    std::vector<DifficultyOverrideAttempts> attempts;
    std::vector<DifficultyOverrideLevel> levels;
};

struct DifficultyGroup {
    REFLECTED()
    std::string id;
    std::vector<DifficultyOverrideGroup> overrides;
    bool forceHardForNewDepositor = false;
};

struct DifficultySchema {
    REFLECTED()
    std::vector<DifficultyGroup> groups;
};

// What was found there for a level.
struct DifficultyOverride {
    std::string levelId;
    int fromLevel = 0;
    int toLevel = 0;
    int difficulty = 0;
    std::string fileName;
};

}  // namespace settings
