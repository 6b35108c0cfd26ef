#pragma once

#include "engine/canvas/Image.h"
#include "rewards/UIProduct.h"

namespace rewards {

// In a tooltip, which has pictures of its own for it.
class UITooltipProduct : public UIProduct {
    REFLECTED(UIProduct)

    engine::Ref<engine::Image> art;

    using UIProduct::SetOrigin;
    void SetOrigin(game::Product& product, const engine::PictureName& picture);

    virtual bool IsAvailable() const;
};

}  // namespace rewards
