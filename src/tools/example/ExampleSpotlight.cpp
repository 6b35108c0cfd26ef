/*
 * Measures the target's corners in the world at each late step and fits two components of its own
 * object to them: the mask gets a middle and a scale from the world's units, the cut-out a
 * rectangle in local ones.
 */
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"
#include "ui/highlight/UIImageMaskController.h"
#include "ui/toolkit/CutOutImage.h"

namespace tools {

// Leaves one control in the light, and lets only that be touched.
class ExampleSpotlight : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::RectTransform> target;
    float margin = 0;

    void EachLateStep() override {
        auto& cover = Object().Need<ui::CutOutImage>();
        auto& mask = Object().Need<ui::UIImageMaskController>();
        engine::Vec2 low = target->WorldCorners()[0].Flat();
        engine::Vec2 high = target->WorldCorners()[2].Flat();
        float pixels = Object().WorldScale().x;  // in a unit
        mask.position = (low + high) / 2;
        // The margin lies on both sides, hence the 2, and is turned into world units: 10 at a
        // world scale of 0.5 adds 10 in all.
        mask.scale = (high - low + engine::Vec2(margin, margin) * (2 * pixels)) / mask.size.x;
        mask.ApplyParams();

        low = Object().Rect()->ToLocal(low);
        high = Object().Rect()->ToLocal(high);
        cover.SetTargetRect({low.x, low.y, high.x - low.x, high.y - low.y});
    }
};

FIELDS(ExampleSpotlight, target, margin)

}  // namespace tools
