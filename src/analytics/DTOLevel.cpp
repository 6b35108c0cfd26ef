/*
 * Works out booster use and the kind of ending from the fields of a filled DTOLevel.
 */
#include "analytics/DTOLevel.h"

#include <algorithm>

namespace analytics {

int DTOLevel::BoostUsage(core::BoosterType type) const {
    // find adds no entry, unlike operator[], which a const map doesn't allow.
    auto used = boosterUsed.find(type);
    return used == boosterUsed.end() ? 0 : used->second;
}

int DTOLevel::GetLevelCompletedType() const {
    if (!completed) {
        return exit ? 4 : 3;
    }
    // One sign of help is enough: no added moves but a streakStep of 2 gives 1.
    bool helped =
        movesAdded >= 1 || streakStep.value_or(0) > 0 ||
        std::ranges::any_of(boosterUsed, [](const auto& used) { return used.second > 0; });
    return helped ? 1 : 2;
}

}  // namespace analytics
