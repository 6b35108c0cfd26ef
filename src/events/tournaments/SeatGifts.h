#pragma once

#include <vector>

#include "core/graph/Node.h"
#include "events/parts/RewardPart.h"

namespace events {

// What the seats of a table bring, in a file of its own for tables that bring the same.
class SeatGifts : public core::Node {
    REFLECTED(core::Node)
    std::vector<RewardEventData> rewards;
};

}  // namespace events
