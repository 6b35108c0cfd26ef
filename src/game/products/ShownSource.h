#pragma once

#include "game/products/ProductSource.h"

namespace game {

// A source with a view of its own: m_Prefab, in its bundle or among the built-in RewardPrefabs.
class ShownSource : public ProductSource {
    REFLECTED(ProductSource)

    UIBaseProduct* GetUI() const override;

private:
    assets::AssetBundleGameObject m_Prefab;
};

}  // namespace game
