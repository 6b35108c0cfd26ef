#pragma once

#include <string>

#include "core/types/Match3Type.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ValueChangedArgs.h"
#include "game/PlayedLevel.h"

namespace settings {
struct AdditionalMatch3Data;
}  // namespace settings

namespace game {

// Where the player is on each line of levels, and how often the next one was lost. The main line is
// of the type Default, with an empty key. What a won or left level leads to is in
// match3/levels/LevelFlow.h.
class LevelLines : public core::MonoSingleton<LevelLines> {
    REFLECTED(core::MonoSingleton<LevelLines>)

    core::GameEventDelegate<core::ValueChangedArgs<int>> Mathc3LevelChanged;  // of the main line

    bool wasLoadedFromMatch3 = false;  // the game was closed in the middle of a level
    int sessionAttempts = 9;           // levels won or lost since the start; 9 is none

    // A level was opened, and its first move was made. Whoever ends a level says so too.
    bool IsMatch3Entered() const;
    void Match3Entered(bool entered);
    bool IsMatch3LevelWasStarted() const;
    void Match3LevelStarted(bool started);

    // The next one to play. Lines that nobody knows yet begin at 1.
    int GetMatch3Level() const;
    int GetMatch3Level(const std::string& key, core::Match3Type type) const;
    PlayedLevel Next(core::Match3Type type = core::Match3Type::Default,
                     const std::string& key = "") const;
    void SetMatch3Level(int level);
    settings::AdditionalMatch3Data* GetMatch3Data(const std::string& key) const;
    settings::AdditionalMatch3Data& GetMatch3Data(const std::string& key,
                                                  core::Match3Type type) const;

    // Attempts that failed at the level that is next. By the key alone: -1 for an unknown line.
    int GetMatch3Fails() const;
    int GetMatch3Fails(const std::string& key) const;
    int GetMatch3Fails(const std::string& key, core::Match3Type type) const;
    void SetMatch3Fails(const std::string& key, int fails);
    void SetMatch3Fails(const std::string& key, core::Match3Type type, int fails);
    int GetWinningStreakValue() const;
    int GetLosingStreakValue() const;
};

}  // namespace game
