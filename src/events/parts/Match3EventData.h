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

    static bool HavePlayedLevel(const std::vector<Match3EventData>& lines);
};

}  // namespace events
