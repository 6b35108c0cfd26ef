#pragma once

#include "rewards/UIProduct.h"

namespace rewards {

// Shows the art that the product's source brings along.
class UIGenericProduct : public UIProduct {
    REFLECTED(UIProduct)

    engine::Ref<engine::SceneObject> container;

    void SetOrigin(game::BaseProduct* product) override;
    void Clear();

private:
    engine::Ref<engine::SceneObject> art;
};

}  // namespace rewards
