#pragma once

#include "core/util/ChangingValue.h"
#include "engine/base/Vector.h"

namespace events {

// A CoreTaskLogicEventPart that counts in the level what brings points at a table once it is won.
// The panels beside the board show it.
class ILevelPoints {
public:
    virtual ~ILevelPoints() = default;

    // Of the level that is played, or was played last. Each starts from 0.
    virtual const core::ChangingValue<int>& CurrentScores() const = 0;
    // Where the last ones were won, in the world of the board. It is told before them.
    virtual engine::Vec3 SlotPosition() const = 0;
};

}  // namespace events
