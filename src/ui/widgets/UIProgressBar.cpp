#include "ui/widgets/UIProgressBar.h"

#include <algorithm>

namespace ui {

using engine::Slider;
using engine::Tween;

FIELDS(UIProgressBar, _slider, animDuration, animDelayDuration, animEase)

Slider& UIProgressBar::TheSlider() {
    if (!_slider) {
        _slider = Object().Get<Slider>();
    }
    return *_slider;
}

void UIProgressBar::SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) {
    if (maxValue <= 0) {
        maxValue = needValue = oldValue = 1;  // of nothing, everything is reached
    }
    TheSlider().SetEnds(_slider->Lowest(), static_cast<float>(maxValue));
    float newValue = static_cast<float>(std::clamp(needValue, 0, maxValue));
    if (needAnimation) {
        PlayAnimation(static_cast<float>(std::clamp(oldValue, 0, maxValue)), newValue);
    } else {
        tweener.Complete();
        _slider->SetValue(newValue);
    }
}

void UIProgressBar::PlayAnimation(float oldValue, float newValue) {
    tweener.Kill();
    TheSlider().SetValue(oldValue);
    tweener = Tween::Value(_slider, oldValue, newValue, animDuration,
                           [slider = _slider.Get()](float value) { slider->SetValue(value); });
    tweener.SetDelay(animDelayDuration).SetEase(animEase);
}

}  // namespace ui
