#pragma once

#include <string>

#include "match3/levels/Match3Type.h"

namespace match3 {

// What of a level may be shown to friends.
struct Share {
    bool share = false;
    std::string levelId;
    std::string levelKey;
    Match3Type levelType = Match3Type::Default;
};

}  // namespace match3
