/*
 * Names the fields that this segment adds, for reflection.
 */
#include "shop/segments/SegmentWithNestedProductsPackWithWeight.h"

namespace shop {

FIELDS(SegmentWithNestedProductsPackWithWeight, text, productsPack)

}  // namespace shop
