#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"

namespace ui {

// One of the dots below a pager: the more of its page is seen, the stronger it shows.
class UIScrollRectPageDot : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> background;
    engine::Ref<engine::Image> dot;
    engine::Ref<engine::Button> button;
    engine::Colour color;

    void SetActive(bool active);
    void SetValue(float alpha);
};

}  // namespace ui
