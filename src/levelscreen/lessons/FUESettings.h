#pragma once

#include <memory>
#include <vector>

#include "levelscreen/lessons/FUEAction.h"
#include "match3/levels/conditions/LevelCondition.h"

namespace levelscreen {

// The steps of a tutorial, one after the other.
struct FUEMechanic {
    REFLECTED()
    std::vector<std::unique_ptr<FUEAction>> actions;
};

// A level in which a tutorial plays, and how.
struct FUELevel {
    REFLECTED()
    match3::LevelCondition condition;
    FUEMechanic mechanic;
};

// A tutorial: a file in content/settings_fue/tutorials. Its name is its key, by which the save
// knows that it was completed and MechanicInLevel what it teaches.
class FUEItem : public core::Node {
    REFLECTED(core::Node)

    std::string key;
    bool shouldRepeat = false;    // each time, not only once
    FUEMechanic dynamicMechanic;  // for who comes across it later, without having had it
    std::vector<FUELevel> steps;

    // Null when it has none for that level.
    const FUELevel* FindLevel(int level, core::Match3Type match3Type, const std::string& match3Key,
                              const std::string& abGroup = "") const;
    int LastLevel() const;  // of its steps; 0 without any
};

// The tutorials of levels, in the order in which they are looked for.
class FUESettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings_fue:FUESettings";

    engine::Refs<FUEItem> settings;

    // The first that fits; null without one.
    FUEItem* GetFUE(const std::string& key) const;
    FUEItem* GetFUE(int level, core::Match3Type match3Type, const std::string& match3Key,
                    const std::string& abGroup = "") const;
};

}  // namespace levelscreen
