/*
 * Puts the mask at its start opacity, then hands a tween to the end opacity to the base.
 */
#include "ui/spare/DOImageMaskTween.h"

namespace ui {

// Fades the cover of a mask.
class DOImageMaskOpacityTween : public DOImageMaskTween {
    REFLECTED(DOImageMaskTween)
    float startOpacity = 0;
    float endOpacity = 1;

    void Play() override {
        // Shown at once, so the start value also holds during the delay.
        mask->opacity = startOpacity;
        mask->ApplyParams();
        Start(engine::Tween::Field(mask, &UIImageMaskController::opacity, endOpacity, duration));
    }
};

FIELDS(DOImageMaskOpacityTween, startOpacity, endOpacity)

}  // namespace ui
