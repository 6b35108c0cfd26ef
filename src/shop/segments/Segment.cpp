/*
 * Tells whether the player belongs to a segment, by its conditions together.
 */
#include "shop/segments/Segment.h"

#include "core/graph/Holds.h"

namespace shop {

FIELDS(Segment, id, conditions)
FIELDS(PayerBankSegment, pricesToBeRemoved)

bool Segment::IsActive() const {
    return core::AllHold(conditions);
}

}  // namespace shop
