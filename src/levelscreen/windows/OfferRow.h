#pragma once

#include "engine/scene/SceneObject.h"
#include "game/products/ProductsPackWithPrice.h"

namespace levelscreen {

// What is for sale when a level is lost, side by side in a window.
struct OfferRow {
    static void Show(engine::SceneObject& row, game::ProductsPackWithPrice& offer);
};

}  // namespace levelscreen
