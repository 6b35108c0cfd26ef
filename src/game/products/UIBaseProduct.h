#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "game/products/BaseProduct.h"
#include "ui/windows/UIAssetReferences.h"

namespace game {

// Shows a product, and can fly to the place where the screen counts it.
class UIBaseProduct : public engine::Component {
    REFLECTED(engine::Component)

    std::string endPointId;  // of that place
    bool duplicate = false;  // five copies fly in its place
    engine::Ref<engine::Label> text;
    engine::Ref<engine::CanvasGroup> canvasGroup;
    engine::Ref<ui::UIAssetReferences> assetReferences;  // loaded with each product

    virtual void SetOrigin(BaseProduct* product);
    virtual BaseProduct* Origin() const { return origin; }

private:
    engine::Ref<BaseProduct> origin;
};

}  // namespace game
