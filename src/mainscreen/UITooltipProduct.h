#pragma once

#include "mainscreen/UIProduct.h"

namespace mainscreen {

// In a tooltip, which has art of its own for it.
class UITooltipProduct : public UIProduct {
    REFLECTED(UIProduct)

    engine::Ref<engine::SceneObject> container;

    void SetOrigin(game::BaseProduct* product) override;
    void SetOrigin(game::Product& product, const engine::Template& artTemplate);
    void Clear();

    virtual bool IsAvailable() const { return Origin() && Origin()->CanBeUsed(); }

private:
    engine::Ref<engine::SceneObject> art;
};

}  // namespace mainscreen
