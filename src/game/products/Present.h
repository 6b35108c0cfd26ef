#pragma once

#include <vector>

#include "game/products/Product.h"

namespace game {

// What a present really brings now. Whoever shows one beforehand and whoever gives it ask here, so
// both say the same: in place of a thing that is of no use to the player, something else comes.
struct Present {
    static Product Of(const Product& promised);
    static std::vector<Product> Of(const std::vector<Product>& promised);
    static bool IsAsPromised(const std::vector<Product>& promised);

    // To the same thing among them, if there is one.
    static void UnionReward(std::vector<Product>& products, const Product& more);
};

}  // namespace game
