#pragma once

#include <string>

#include "core/save/BaseData.h"

namespace core {

// Which variants of levels the player gets.
class ABTestData : public BaseData {
    REFLECTED(BaseData)
    std::string groupId;
    int level = 0;
    int variant = 0;
};

}  // namespace core
