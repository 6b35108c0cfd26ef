/*
 * Compares the display's size and safe area with the values last applied, on being enabled and in
 * each step, and stretches the panel again only when one of them differs. The margins come in
 * pixels and are divided by the root canvas's scale, since the panel is laid out in canvas units.
 */
#include <cmath>

#include "engine/canvas/Canvas.h"
#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Keeps a panel that fills the screen away from notches and round corners, also when it is turned.
class SafeAreaPanel : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override { Refresh(); }
    void EachStep() override { Refresh(); }

private:
    void Refresh() {
        const engine::Vec2 screen = engine::Display::Size();
        const engine::Rect safe = engine::Display::SafeArea();
        if (screen != _lastScreenSize || !(safe == _lastSafeArea)) {
            _lastScreenSize = screen;
            _lastSafeArea = safe;
            ApplySafeArea(safe, screen);
        }
    }

    void ApplySafeArea(const engine::Rect& safe, engine::Vec2 screen) {
        const auto* canvas = Object().FindAbove<engine::Canvas>();
        const float unit = canvas ? canvas->Root().ScaleFactor() : 1;
        // Rounds up, so that a fraction of a unit widens the margin instead of being lost: 100
        // pixels at a scale of 3 give 34 units.
        auto margin = [unit](float pixels) { return std::ceil(pixels / unit); };
        Object().Rect()->Stretch(margin(safe.x), margin(safe.y),
                                 margin(screen.x - safe.x - safe.width),
                                 margin(screen.y - safe.y - safe.height));
    }

    engine::Vec2 _lastScreenSize;
    engine::Rect _lastSafeArea;
};

FIELDS(SafeAreaPanel)

}  // namespace sdk
