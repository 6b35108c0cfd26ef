#pragma once

#include "engine/scene/SceneObject.h"
#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"

namespace rewards {

struct ProductViews {
    // What a product looks like, below `place`. Null when it can't be shown.
    static game::UIBaseProduct* Make(game::Product& product, engine::SceneObject& place);

    // What was shown flies to where it is counted. Without a view, or where nothing counts it, the
    // player has it at once.
    static void Give(const game::Product& product, game::UIBaseProduct* view);

    // Where one of several lies. Those that have no place of their own join others, but never the
    // last.
    static engine::SceneObject& PlaceOf(std::size_t product,
                                        const engine::Refs<engine::SceneObject>& places,
                                        engine::SceneObject& without);
};

}  // namespace rewards
