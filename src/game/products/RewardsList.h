#pragma once

#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "engine/scene/SceneObject.h"
#include "game/products/ProductsPack.h"
#include "game/products/UIBaseProduct.h"

namespace game {

// What special offers need to know of their packs.
struct RewardsList {
    // Null when there is none.
    static Product* GetCurrencyReward(ProductsPack& pack, core::SoftCurrencyType type);
    static Product* GetCoinsReward(ProductsPack& pack);
    static std::vector<Product*> GetNotCoinsReward(ProductsPack& pack);

    // The view of that name among the RewardPrefabs, else the product's own; null without one.
    static UIBaseProduct* InstantiatePrefab(Product& product, const std::string& viewName,
                                            engine::SceneObject& parent);
};

}  // namespace game
