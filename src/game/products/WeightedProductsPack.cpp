#include "game/products/WeightedProductsPack.h"

namespace game {

FIELDS(WeightedProductsPack, m_Products)

core::WeightedList<WeightedProduct*> WeightedProductsPack::WeightedProducts() {
    core::WeightedList<WeightedProduct*> all;
    for (WeightedProduct& product : m_Products) {
        all.push_back(&product);
    }
    return all;
}

std::vector<BaseProduct*> WeightedProductsPack::GetBaseProducts() {
    return {WeightedProducts().GetRandomWeightedItem(engine::Random::Rules())};
}

std::vector<Product*> WeightedProductsPack::GetWeightedProducts(std::vector<int>& indexes) {
    auto drawn = WeightedProducts().GetWeightedItems(engine::Random::Rules(), indexes);
    return {drawn.begin(), drawn.end()};
}

}  // namespace game
