#pragma once

#include <cstdint>
#include <string>

#include "engine/scene/World.h"
#include "match3/levels/files/LevelData.h"
#include "tools/autoplayer/Bot.h"

namespace tools {

// A level that the computer plays from its start to its end, without a window and as fast as it
// can. The same seed brings the same moves, however often and beside whatever else.
class LevelTrial {
public:
    struct Terms {
        Bot::Choice choice = Bot::Choice::Best;
        int sees = 0;        // of the possible matches; 0: all
        int losses = 0;      // so often the level was lost before
        int difficulty = 0;  // that the list has for it
    };

    LevelTrial(const match3::FieldData& level, std::uint64_t seed, const Terms& terms,
               const std::string& scene = "match3:scenes/Board");
    LevelTrial(const match3::FieldData& level, std::uint64_t seed) : LevelTrial(level, seed, {}) {}

    std::uint64_t seed;
    Bot::Run run;
    // Nothing has happened for a minute of the game: who held it up, and how the board looked. Or a
    // piece was left in no cell. Empty when it came to an end.
    std::string hungBy;

private:
    void Watch(engine::World& world, const Bot& bot);
    void Stop(const std::string& why);
};

}  // namespace tools
