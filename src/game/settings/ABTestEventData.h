#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// The tests of live events that the server has put the player into.
class ABTestEventData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::string id;  // the one test of older saves; it moves into `ids` when the game starts
    std::vector<std::string> ids;
};

}  // namespace game
