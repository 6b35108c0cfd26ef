#pragma once

#include <string>

#include "core/types/Match3Type.h"

namespace levelscreen {

// What of a level may be shown to friends.
struct Share {
    bool share = false;
    std::string levelId;
    std::string levelKey;
    core::Match3Type levelType = core::Match3Type::Default;
};

}  // namespace levelscreen
