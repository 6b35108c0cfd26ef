#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// Words that the story has set, to ask for them later.
class CustomData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::vector<std::string> s;
};

}  // namespace game
