#pragma once

#include <string>
#include <vector>

#include "core/save/BaseData.h"

namespace core {

// Words that the story has set, to ask for them later.
class CustomData : public BaseData {
    REFLECTED(BaseData)
    std::vector<std::string> s;
};

}  // namespace core
