#pragma once

#include "engine/canvas/Slider.h"
#include "engine/motion/Tween.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

// A slider that only shows:
//
//     bar: Slider, interactable no
//       + UIProgressBar animDuration 1
class UIProgressBar : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<engine::Slider> _slider;  // the one on its object, unless told
    float animDuration = 0.6f;            // seconds
    float animDelayDuration = 0;
    engine::Ease animEase = engine::Ease::Linear;

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;
    virtual void PlayAnimation(float oldValue, float newValue);

protected:
    engine::Slider& TheSlider();

    engine::Tween tweener;
};

}  // namespace ui
