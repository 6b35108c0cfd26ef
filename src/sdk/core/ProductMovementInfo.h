#pragma once

#include <cstdint>
#include <limits>
#include <string>

#include "sdk/core/CustomParams.h"

namespace sdk {

// So much of something came or went.
struct ProductMovementInfo {
    static constexpr int Unset = std::numeric_limits<int>::min();  // isn't told at all

    std::string ProductType;
    std::int64_t ProductAmount = 0;
    std::int64_t ProductBalance = 0;
    std::string Action;
    std::string TriggerId;
    std::string TriggerSourceId;
    std::int64_t UserCost = 0;
    int LevelId = 0;
    int SecondaryLevelId = Unset;
    int BundleVersion = 0;
    bool IsDepositorClient = false;

    CustomParams toCustomParams() const;
};

}  // namespace sdk
