#pragma once

#include <string>

#include "game/save/BaseData.h"

namespace game {

// Which variants of levels the player gets.
class ABTestData : public BaseData {
    REFLECTED(BaseData)
    std::string groupId;
    int level = 0;
    int variant = 0;
};

}  // namespace game
