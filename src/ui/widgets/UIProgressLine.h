#pragma once

#include "ui/toolkit/UILineRendererLayout.h"
#include "ui/widgets/UIEventStateElement.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

// Numbered steps along a line, of which some are passed, one is reached and the others lie ahead.
class UIProgressLine : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<UILineRendererLayout> layout;
    engine::Ref<UIEventStateElement> element;  // copied for each step
    bool useGradient = false;
    engine::Colour keyColor;   // of the line up to the step that is reached
    engine::Colour key2Color;  // of its end

    // One step less than `maxValue`.
    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;

    // 2: passed, 1: reached, 0: ahead.
    static int State(int value, int needValue);

protected:
    virtual void InstantiateElements();
    virtual void SetElementsState();
    virtual void SetLineRendererGradient();

    void Reach(int value);

    std::vector<engine::Ref<UIEventStateElement>> elements;
    int maxValue = 0;
    int needValue = 0;
    int oldValue = 0;
    bool needAnimation = false;
};

}  // namespace ui
