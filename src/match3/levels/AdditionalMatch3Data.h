#pragma once

#include <string>

#include "engine/data/Fields.h"
#include "match3/levels/Match3Type.h"

namespace match3 {

// One line of levels: how far the player has come on it, or how far it goes.
struct AdditionalMatch3Data {
    REFLECTED()
    Match3Type type = Match3Type::Default;
    std::string key;  // empty for the main line
    int level = 0;
    int fails = 0;
};

}  // namespace match3
