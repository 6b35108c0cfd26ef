#include "game/products/ProductsPackStorage.h"

#include <algorithm>

namespace game {

FIELDS(ProductsPackStorage, m_Packs)

BaseProductsPack* ProductsPackStorage::GetPack(const std::string& key) const {
    return GetPack([&key](const BaseProductsPack& pack) { return pack.Key() == key; });
}

BaseProductsPack* ProductsPackStorage::GetPack(const Condition& condition) const {
    auto pack = std::ranges::find_if(
        m_Packs, [&condition](const auto& each) { return condition && condition(*each); });
    return pack == m_Packs.end() ? nullptr : pack->get();
}

void ProductsPackStorage::WhenRead() {
    for (auto& pack : m_Packs) {
        pack->WhenRead();
    }
}

}  // namespace game
