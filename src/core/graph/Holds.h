#pragma once

#include <algorithm>
#include <memory>

#include "core/graph/ConditionNode.h"

namespace core {

// Whether a condition holds now. Some kinds find out in Update(), others in GetState().
inline bool Holds(ConditionNode& condition) {
    condition.Update();
    return condition.GetState();
}

// Where a file may do without one.
inline bool HoldsIfThere(const std::unique_ptr<ConditionNode>& condition) {
    return !condition || Holds(*condition);
}

// For a list of conditions, whoever owns them.
template <class Conditions>
bool AllHold(const Conditions& conditions) {
    return std::ranges::all_of(conditions, [](const auto& condition) { return Holds(*condition); });
}

}  // namespace core
