#pragma once

#include <optional>
#include <string>

#include "core/types/Match3Type.h"
#include "settings/levels/LevelLists.h"

namespace game {

// Another file of a level, for a group of players.
struct ABTestVariant {
    int id = 0;  // its place among the level's variants
    std::string filename;
    std::string difficultySchema;
};

// Which level is asked for or played, and what the lists have for it. Whoever opens a level hands
// it on, and the session keeps its own.
struct PlayedLevel {
    core::Match3Type type = core::Match3Type::Default;  // of its line
    std::string key;
    int number = 0;
    int numberShown = 0;   // unless 0, the number that the player sees
    bool isTrial = false;  // of testers: it's played whatever comes next, and changes nothing

    std::optional<settings::LevelBalance> balance;  // none when no list has it
    std::string groupId;                            // empty unless it is another file for a group
    std::optional<ABTestVariant> variant;
    std::string difficultySchema;
    std::optional<settings::DifficultyOverride> difficulty;

    int Shown() const { return numberShown != 0 ? numberShown : number; }
    const settings::LevelBalance* Balance() const { return balance ? &*balance : nullptr; }
    bool IsABTest() const { return !groupId.empty() && variant; }
};

}  // namespace game
