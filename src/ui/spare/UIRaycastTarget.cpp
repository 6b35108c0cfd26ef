#include "engine/canvas/Graphic.h"

namespace ui {

// Takes touches and can't be seen.
class UIRaycastTarget : public engine::Graphic {
    REFLECTED(engine::Graphic)
};

FIELDS(UIRaycastTarget)

}  // namespace ui
