#pragma once

#include <string>
#include <vector>

#include "game/save/BaseData.h"

namespace game {

// Words that the story has set, to ask for them later.
class CustomData : public BaseData {
    REFLECTED(BaseData)
    std::vector<std::string> s;
};

}  // namespace game
