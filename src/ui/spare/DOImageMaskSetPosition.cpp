#include "engine/scene/SceneObject.h"
#include "ui/highlight/UIImageMaskController.h"

namespace ui {

// Puts the hole of a mask over something. It shows when the mask is told: ApplyParams.
class DOImageMaskSetPosition : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<UIImageMaskController> mask;
    engine::Ref<engine::RectTransform> root;
    engine::Vec2 offset;  // in pixels

    void SetPosition() { mask->position = root->Object().WorldPosition().Flat() + offset; }
};

FIELDS(DOImageMaskSetPosition, mask, root, offset)
METHODS(DOImageMaskSetPosition, SetPosition)

}  // namespace ui
