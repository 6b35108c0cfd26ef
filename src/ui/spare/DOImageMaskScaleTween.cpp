#include <cmath>

#include "ui/anim/CanvasUnit.h"
#include "ui/spare/DOImageMaskTween.h"

namespace ui {

using engine::Vec2;

// Opens or closes the hole of a mask. Masks count pixels, so what is told in units of the canvas is
// converted once.
class DOImageMaskScaleTween : public DOImageMaskTween {
    REFLECTED(DOImageMaskTween)
    Vec2 startScale;
    Vec2 endScale;

    void WhenStarted() override {
        startScale = GetConvertedScale(startScale);
        endScale = GetConvertedScale(endScale);
        Vec2 slice = GetConvertedScale(mask->slice);
        mask->slice = {std::trunc(slice.x), std::trunc(slice.y)};
        mask->scale = startScale;
        mask->ApplyParams();
        DOImageMaskTween::WhenStarted();
    }

    void Play() override {
        Start(engine::Tween::Field(mask, &UIImageMaskController::scale, endScale, duration));
    }

private:
    Vec2 GetConvertedScale(Vec2 value) const { return value * CanvasUnit(Object()); }
};

FIELDS(DOImageMaskScaleTween, startScale, endScale)

}  // namespace ui
