/*
 * Registers the segment's fields text and productsPack with the engine.
 */
#include "shop/spare/SegmentWithNestedProductsPackWithWeight.h"

namespace shop {

FIELDS(SegmentWithNestedProductsPackWithWeight, text, productsPack)

}  // namespace shop
