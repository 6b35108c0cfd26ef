#pragma once

#include <vector>

#include "core/types/BaseData.h"

namespace settings {

// How many attempts a level took, and how hard it was.
struct DynamicDifficultyAttempts {
    REFLECTED()
    int a = 0;
    int d = 0;
};

// The part of the save that remembers the last levels of the main line.
class DynamicDifficultyData : public core::BaseData {
    REFLECTED(core::BaseData)

    int start = 0;                                    // the first one's number
    std::vector<DynamicDifficultyAttempts> attempts;  // from there on, without a gap
    bool forceHardMode = false;                       // since the first purchase
};

}  // namespace settings
