#include <algorithm>

#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Fills what it lies in, but is never higher than on a tablet that lies across: on a screen that
// stands upright, it has its place in the middle.
class LiesWide : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override { Fit(); }
    void EachStep() override { Fit(); }

private:
    void Fit() {
        const engine::Vec2 room = Object().Parent()->Rect()->Size();
        const float margin = std::max(room.y - room.x * 3 / 4, 0.f) / 2;
        if (margin != _margin) {
            _margin = margin;
            Object().Rect()->Stretch(0, margin, 0, margin);
        }
    }

    float _margin = 0;
};

FIELDS(LiesWide)

}  // namespace sdk
