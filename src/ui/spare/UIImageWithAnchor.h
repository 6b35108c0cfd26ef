#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace ui {

// Puts each picture that its image shows with the picture's own pivot on the anchor. The element's
// pivot is its lower left corner.
class UIImageWithAnchor : public engine::Component {
    REFLECTED(engine::Component)

    bool ignoreX = false;
    bool ignoreY = false;

    void SetSprite(const std::string& picture);
};

}  // namespace ui
