#pragma once

#include "engine/scene/SceneObject.h"
#include "shop/segments/Segment.h"

namespace shop {

// Puts the cheaper things of the bank behind the others, for players who buy larger ones.
class SortingController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<PayerBankSegment> _segments;  // the first one that the player belongs to counts

    void SortElements(engine::SceneObject& layout) const;  // all IShopElements right below it
};

}  // namespace shop
