#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "ui/widgets/UIProgressBar.h"

namespace ui {

// With its numbers, and a mark that shows when it is full.
class UIProgressBarWithInfo : public UIProgressBar {
    REFLECTED(UIProgressBar)

    engine::Ref<engine::Label> infoText;
    std::string infoFormat = "{0}/{1}";
    bool useFullState = false;
    bool showFullProgressInfo = true;  // the numbers stay when it is full
    engine::Ref<engine::SceneObject> fullStateMark;

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;

    void WhenCreated() override;

protected:
    virtual void OnSliderValueChanged(float value);
};

}  // namespace ui
