#include "events/parts/Match3EventData.h"

#include <algorithm>

#include "match3/levels/LevelLoadController.h"

namespace events {

FIELDS(Match3EventData, type, key)

bool Match3EventData::HavePlayedLevel(const std::vector<Match3EventData>& lines) {
    return std::ranges::any_of(lines, [](const Match3EventData& line) {
        return line.type == match3::LevelLoadController::Match3Type &&
               line.key == match3::LevelLoadController::LevelKey;
    });
}

}  // namespace events
