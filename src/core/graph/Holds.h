#pragma once

#include "core/graph/ConditionNode.h"

namespace core {

// Whether a condition holds now. Some kinds find out in Update(), others in GetState().
inline bool Holds(ConditionNode& condition) {
    condition.Update();
    return condition.GetState();
}

}  // namespace core
