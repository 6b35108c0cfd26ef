#include "engine/canvas/Label.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Makes its object as wide as a text, whenever data has it rebuild.
class TextSizeFitter : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> _textElement;
    float _padding = 0;  // on each side

    void Rebuild() {
        using engine::Axis;
        Object().Rect()->SetSize(Axis::Horizontal,
                                 _textElement->PreferredSize(Axis::Horizontal) + 2 * _padding);
    }
};

FIELDS(TextSizeFitter, FIELD_AS(_textElement, "text"), FIELD_AS(_padding, "padding"))
METHODS(TextSizeFitter, Rebuild)

}  // namespace sdk
