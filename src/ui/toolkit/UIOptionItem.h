#pragma once

#include <functional>

#include "engine/canvas/Label.h"

namespace ui {

// A small entry of a list that says which one it is when it is chosen.
class UIOptionItem : public engine::Component {
    REFLECTED(engine::Component)

    int id = 0;
    engine::Ref<engine::Label> text;
    std::function<void(int id)> onSelect;

    void OnSelect();
};

}  // namespace ui
