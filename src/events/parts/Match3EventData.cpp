/*
 * Matches the lines that an event names against the level chosen now, or against the key saved
 * with the progress when a level was interrupted.
 */
#include "events/parts/Match3EventData.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "game/LevelLines.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace events {

FIELDS(Match3EventData, type, key)

bool Match3EventData::HavePlayedLevel(const std::vector<Match3EventData>& lines) {
    // Type and key must both agree; an empty list matches nothing here, so CountPlayedLevel asks
    // for that case itself.
    return std::ranges::any_of(lines, [](const Match3EventData& line) {
        return line.type == match3::LevelLoadController::Match3Type &&
               line.key == match3::LevelLoadController::LevelKey;
    });
}

bool Match3EventData::CountInterruptedLevel(const std::vector<Match3EventData>& lines) {
    const std::string& played = game::Saved<game::ProgressData>().mk;
    // An empty list takes any key, but the flag must be set even then.
    return game::LevelLines::Instance()->wasLoadedFromMatch3 &&
           (lines.empty() || engine::FindIn(lines, played, &Match3EventData::key));
}

}  // namespace events
