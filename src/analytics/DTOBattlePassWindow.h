#pragma once

#include <cstdint>
#include <string>

namespace analytics {

// The player does something in the window of a season.
struct DTOBattlePassWindow {
    std::string battlePassName;
    std::string triggerId;  // "open", "free_claim", "gold_claim" or "final_claim"
    int stage = 0;          // goals that the gift in question takes
    std::int64_t timeToEnd = 0;
    int levelId = 0;  // the next one of the main line
    bool isClientDepositor = false;
};

}  // namespace analytics
