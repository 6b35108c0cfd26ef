/*
 * Reads and writes the player's place, fails and streaks on the lines of levels. Nothing is
 * cached: each call goes to the saved ProgressData, where the main line has fields of its own and
 * other lines have records. The setters change that data in memory without asking for a save or
 * raising an event, so a caller who needs either must see to it.
 */
#include "game/LevelLines.h"

#include "core/util/Settings.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "settings/GameSettings.h"

namespace game {

FIELDS(LevelLines)

using core::Match3Type;
using settings::AdditionalMatch3Data;

static bool IsMainLine(const std::string& key, Match3Type type) {
    return type == Match3Type::Default && key.empty();
}

bool LevelLines::IsMatch3Entered() const {
    return Saved<ProgressData>().Match3Entered;
}

void LevelLines::Match3Entered(bool entered) {
    Saved<ProgressData>().Match3Entered = entered;
}

bool LevelLines::IsMatch3LevelWasStarted() const {
    return Saved<ProgressData>().Match3LevelStarted;
}

void LevelLines::Match3LevelStarted(bool started) {
    Saved<ProgressData>().Match3LevelStarted = started;
}

// --- the next level

int LevelLines::GetMatch3Level() const {
    return Saved<ProgressData>().Match3Level;
}

int LevelLines::GetMatch3Level(const std::string& key, Match3Type type) const {
    return IsMainLine(key, type) ? GetMatch3Level() : GetMatch3Data(key, type).level;
}

// Fills in only the line and the number. Balance, variant and difficulty keep their empty defaults
// until somebody looks them up.
PlayedLevel LevelLines::Next(Match3Type type, const std::string& key) const {
    return {.type = type, .key = key, .number = GetMatch3Level(key, type)};
}

// Zero, negative numbers and the maximum or more leave the level as it is. The fails aren't reset
// with it.
void LevelLines::SetMatch3Level(int level) {
    int last =
        core::Settings::Get<settings::GameSettings>().GetMaxMatch3Level(Match3Type::Default, "");
    if (level > 0 && level < last) {
        Saved<ProgressData>().Match3Level = level;
    }
}

AdditionalMatch3Data* LevelLines::GetMatch3Data(const std::string& key) const {
    return Saved<ProgressData>().GetMatch3Data(key);
}

// Gives a reference into the save even though the method is const, so changes made through it
// change the progress. Unlike the lookup by key alone, there is no null to check.
AdditionalMatch3Data& LevelLines::GetMatch3Data(const std::string& key, Match3Type type) const {
    return Saved<ProgressData>().GetMatch3Data(key, type);
}

// --- how often it was lost

int LevelLines::GetMatch3Fails() const {
    return Saved<ProgressData>().Fails;
}

int LevelLines::GetMatch3Fails(const std::string& key) const {
    if (key.empty()) {
        return GetMatch3Fails();
    }
    const AdditionalMatch3Data* line = GetMatch3Data(key);
    return line ? line->fails : -1;
}

int LevelLines::GetMatch3Fails(const std::string& key, Match3Type type) const {
    return IsMainLine(key, type) ? GetMatch3Fails() : GetMatch3Data(key, type).fails;
}

// A key without a record is passed over, so a fail can't be stored for an unknown line this way.
void LevelLines::SetMatch3Fails(const std::string& key, int fails) {
    if (key.empty()) {
        Saved<ProgressData>().Fails = fails;
    } else if (AdditionalMatch3Data* line = GetMatch3Data(key)) {
        line->fails = fails;
    }
}

// The choice yields the counter itself, not its value, so the assignment lands in the progress or
// in the line's record.
void LevelLines::SetMatch3Fails(const std::string& key, Match3Type type, int fails) {
    (IsMainLine(key, type) ? Saved<ProgressData>().Fails : GetMatch3Data(key, type).fails) = fails;
}

int LevelLines::GetWinningStreakValue() const {
    return Saved<ProgressData>().WinningStreak;
}

int LevelLines::GetLosingStreakValue() const {
    return Saved<ProgressData>().LosingStreak;
}

}  // namespace game
