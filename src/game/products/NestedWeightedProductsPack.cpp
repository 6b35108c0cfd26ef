#include "game/products/NestedWeightedProductsPack.h"

namespace game {

FIELDS(NestedWeightedProductsPack, m_ChildPacks)

std::vector<Product*> NestedWeightedProductsPack::GetWeightedProducts(
    std::vector<int>& randomIndexes) {
    std::vector<WeightedProductsPack>& packs = ChildPacks();
    if (randomIndexes.size() != packs.size()) {
        DrawIndexes(randomIndexes);
    }
    std::vector<Product*> products;
    for (std::size_t i = 0; i < packs.size(); ++i) {
        packs[i].SetRandomIndex(randomIndexes[i]);
        if (static_cast<std::size_t>(randomIndexes[i]) < packs[i].Products().size()) {
            products.push_back(&packs[i].Products()[randomIndexes[i]]);
        }
    }
    return products;
}

void NestedWeightedProductsPack::DrawIndexes(std::vector<int>& randomIndexes) {
    randomIndexes.clear();
    for (WeightedProductsPack& pack : m_ChildPacks) {
        int& index = randomIndexes.emplace_back();
        pack.WeightedProducts().GetRandomWeightedItem(engine::Random::Rules(), &index);
    }
}

}  // namespace game
