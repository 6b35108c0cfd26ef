#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/data/Fields.h"

namespace events {

// A line of levels, as parts of events name it: "Event NightPicnic".
struct Match3EventData {
    REFLECTED()
    core::Match3Type type = core::Match3Type::Default;
    std::string key;

    // The level that is played is on one of these lines.
    static bool HavePlayedLevel(const std::vector<Match3EventData>& lines);
    // The same for an event that counts levels of these lines, or of all when it names none.
    static bool CountPlayedLevel(const std::vector<Match3EventData>& lines) {
        return lines.empty() || HavePlayedLevel(lines);
    }
    // So does the level in the middle of which the game was closed, until the events have heard of
    // it.
    static bool CountInterruptedLevel(const std::vector<Match3EventData>& lines);
};

}  // namespace events
