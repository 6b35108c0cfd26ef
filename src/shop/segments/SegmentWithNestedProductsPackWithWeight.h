#pragma once

#include "core/localization/Language.h"
#include "game/products/NestedProductsPackWithWeight.h"
#include "shop/segments/Segment.h"

namespace shop {

// ... who have packs of their own, of which one is drawn.
class SegmentWithNestedProductsPackWithWeight : public Segment {
    REFLECTED(Segment)

    SegmentWithNestedProductsPackWithWeight() = default;
    // Lists move them: their conditions can't be copied.
    SegmentWithNestedProductsPackWithWeight(SegmentWithNestedProductsPackWithWeight&&) noexcept =
        default;
    SegmentWithNestedProductsPackWithWeight& operator=(
        SegmentWithNestedProductsPackWithWeight&&) noexcept = default;

    core::KeySheetPair text;
    game::NestedProductsPackWithWeight productsPack;
};

}  // namespace shop
