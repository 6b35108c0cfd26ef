/*
 * The panel may be resized once for the screen when it starts. After that each step compares the
 * number of children with the last one seen, and a change leads to a new measurement, a scale and
 * a shift. The scale is the smaller of the ratios of the checked axes, or 1 when all fits.
 * lastScale keeps the scale in force, so that the next shift covers just the difference.
 */
#include <algorithm>

#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace ui {

using engine::RectTransform;
using engine::Vec2;

// Scales its panel down when what lies below it has no room there. The upper left corner stays. It
// looks again when the number of children has changed.
class UIContentSizeScaler : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr float DEFAULT_SCREEN_RATIO = 16.f / 9;

    bool checkWidth = false;
    float widthSpace = 0;  // between two children
    bool checkHeight = false;
    float heightSpace = 0;

    void WhenStarted() override { AdaptToScreen(); }

    void EachStep() override {
        // The count starts at 0, so children that are there from the beginning are measured in the
        // first step. One that only changes its size causes no new look.
        if (Object().Children().size() != lastChildCount) {
            lastChildCount = Object().Children().size();
            CheckChildren();
        }
    }

private:
    // Screens that are larger than usual, and of another shape, have more room.
    void AdaptToScreen() {
        RectTransform& panel = *Object().Rect();
        Vec2 screen = engine::Display::Size();
        Vec2 larger{screen.x / engine::Display::ReferenceSize.x,
                    screen.y / engine::Display::ReferenceSize.y};
        float ratio = std::max(screen.x, screen.y) / std::min(screen.x, screen.y);
        if (checkWidth && ratio > DEFAULT_SCREEN_RATIO && larger.x > 1) {
            float width = larger.x * panel.Size().x * 1.1f;
            panel.SetSize(engine::Axis::Horizontal, width);
            Object().SetPosition(Object().Position() +
                                 Vec2((larger.x - 1) * width * 0.5f * 1.1f, 0));
        }
        if (checkHeight && ratio < DEFAULT_SCREEN_RATIO && larger.y > 1) {
            panel.SetSize(engine::Axis::Vertical, larger.y * panel.Size().y * 0.8f);
        }
    }

    void CheckChildren() {
        // Begins one space below zero because each child adds a space too: two of width 100 with a
        // space of 10 give -10 + 110 + 110 = 210.
        Vec2 total{-widthSpace, -heightSpace};
        for (auto& child : Object().Children()) {
            if (child->IsOn() && !child->Gone() && child->Rect()) {
                total += child->Rect()->Size() + Vec2(widthSpace, heightSpace);
            }
        }
        Vec2 panel = Object().Rect()->Size();
        float scale = 1;
        if (checkWidth && total.x > panel.x) {
            scale = panel.x / total.x;
        }
        if (checkHeight && total.y > panel.y) {
            scale = std::min(scale, panel.y / total.y);
        }
        Apply(scale);
    }

    void Apply(float scale) {
        // Half of what the size loses: a width of 200 that goes from scale 1 to 0.5 loses 100, so
        // the position moves 50 to the left. Growing back makes the difference negative and undoes
        // the shift.
        Vec2 shrunk = Object().Rect()->Size() * ((lastScale - scale) / 2);
        Object().SetPosition(Object().Position() +
                             Vec2(checkWidth ? -shrunk.x : 0, checkHeight ? shrunk.y : 0));
        Object().SetScale({scale, scale, scale});
        lastScale = scale;
    }

    std::size_t lastChildCount = 0;
    float lastScale = 1;
};

FIELDS(UIContentSizeScaler, checkWidth, widthSpace, checkHeight, heightSpace)

}  // namespace ui
