#include "ui/widgets/UIProgressBarWithEndPart.h"

#include "engine/base/Maths.h"

namespace ui {

FIELDS(UIProgressBarWithEndPart, endPart, numberText, _width, onStart, onComplete)

// The end stands for the last unit.
void UIProgressBarWithEndPart::Init(int minValue, int maxValue, int oldValue) {
    endPart->SetActive(false);
    _maxValue = maxValue;
    TheSlider().SetEnds(static_cast<float>(minValue), static_cast<float>(maxValue - 1));
    numberText->SetText(std::to_string(maxValue));
    SetData(0, oldValue, 0, false, false);
}

void UIProgressBarWithEndPart::SetData(int, int needValue, int, bool needAnimation, bool) {
    if (_isFull) {
        endPart->SetActive(true);
        onComplete();
        return;
    }
    float newValue = static_cast<float>(needValue);
    if (needAnimation) {
        PlayAnimation(InSlider(TheSlider().Value()), newValue);
        return;
    }
    tweener.Complete();
    TheSlider().SetValue(newValue);
    if (needValue >= _maxValue) {
        ShowFull();
    }
}

void UIProgressBarWithEndPart::PlayAnimation(float oldValue, float newValue) {
    if (oldValue >= newValue || newValue <= TheSlider().Lowest()) {
        _slider->SetValue(oldValue);
        _isChecked = true;
        if (oldValue >= _maxValue) {
            ShowFull();
        }
        return;
    }
    _isChecked = false;
    UIProgressBar::PlayAnimation(oldValue, InSlider(newValue));
    onStart();
    if (newValue >= _maxValue) {
        tweener.OnComplete(this, &UIProgressBarWithEndPart::Fill);
    }
}

float UIProgressBarWithEndPart::InSlider(float value) const {
    return static_cast<float>(std::clamp(engine::RoundHalfEven(value),
                                         engine::RoundHalfEven(_slider->Lowest()),
                                         engine::RoundHalfEven(_slider->Highest())));
}

void UIProgressBarWithEndPart::ShowFull() {
    endPart->SetActive(true);
    _isFull = true;
    _isChecked = true;
}

void UIProgressBarWithEndPart::Fill() {
    ShowFull();
    onComplete();
}

}  // namespace ui
