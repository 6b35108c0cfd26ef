#include "engine/draw/Display.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Keeps the proportions of something that was drawn for one shape of screen.
class UIScaler : public engine::Component {
    REFLECTED(engine::Component)
    float defaultAspect = 16.f / 9;

    void WhenEnabled() override { SetScale(); }
    void WhenFocused(bool focused) override {
        if (focused) {
            SetScale();
        }
    }

    void SetScale() {
        engine::Vec2 screen = engine::Display::Size();
        float scale = defaultAspect * screen.y / screen.x;
        Object().SetScale({scale, scale, 1});
    }
};

FIELDS(UIScaler, defaultAspect)
METHODS(UIScaler, SetScale)

}  // namespace ui
