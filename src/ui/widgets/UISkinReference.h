#pragma once

#include <string>

#include "engine/canvas/Image.h"

namespace ui {

// Marks an image that changes with the skin.
class UISkinReference : public engine::Component {
    REFLECTED(engine::Component)
    std::string Key;
    engine::Ref<engine::Image> Reference;

    void SetReference(const engine::Picture* sprite);  // null: no picture
};

}  // namespace ui
