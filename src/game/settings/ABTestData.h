#pragma once

#include <string>

#include "core/types/BaseData.h"

namespace game {

// Which variants of levels the player gets.
class ABTestData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::string groupId;
    int level = 0;
    int variant = 0;
};

}  // namespace game
