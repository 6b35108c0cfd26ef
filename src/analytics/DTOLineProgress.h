#pragma once

#include <cstdint>
#include <string>

namespace analytics {

// A won level has moved a live event on.
struct DTOLineProgress {
    std::int64_t timeToEnd = 0;
    std::string lineId;
    int progress = 0;
    int levelId = 0;  // the next one of the main line
    bool isClientDepositor = false;
};

}  // namespace analytics
