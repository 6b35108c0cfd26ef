#include "ui/widgets/UIProgressBarWithInfo.h"

#include "engine/base/Format.h"

namespace ui {

FIELDS(UIProgressBarWithInfo, infoText, infoFormat, useFullState, showFullProgressInfo,
       fullStateMark)

void UIProgressBarWithInfo::WhenCreated() {
    if (useFullState) {
        TheSlider().changed.Add(this, &UIProgressBarWithInfo::OnSliderValueChanged);
    }
}

void UIProgressBarWithInfo::SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                                    bool isFull) {
    UIProgressBar::SetData(maxValue, needValue, oldValue, needAnimation, isFull);
    infoText->SetText(engine::Format(infoFormat, needValue, maxValue));
    if (useFullState) {
        OnSliderValueChanged(_slider->Value());  // it may be the end that has moved
    }
}

void UIProgressBarWithInfo::OnSliderValueChanged(float value) {
    bool full = value == _slider->Highest();
    fullStateMark->SetActive(full);
    if (!showFullProgressInfo) {
        infoText->Object().SetActive(!full);
    }
}

}  // namespace ui
