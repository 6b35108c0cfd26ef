#pragma once

#include "shop/segments/Segment.h"

namespace events {

// An event that isn't the same for all players. What it sells is the product named like the group
// to which the player belongs, see BuyIapEventPart.
class ISegmentedEventItem {
public:
    virtual ~ISegmentedEventItem() = default;
    virtual const shop::Segment* GetSegment() = 0;  // null: he belongs to none
};

}  // namespace events
