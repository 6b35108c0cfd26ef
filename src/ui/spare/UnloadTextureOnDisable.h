#pragma once

#include "engine/canvas/Image.h"

namespace ui {

class UnloadTextureOnDisable : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Image> image;
    bool Disabled = false;  // then the picture stays

    void WhenDisabled() override;
};

}  // namespace ui
