#pragma once

#include "ui/widgets/Direction.h"
#include "ui/widgets/UIProgressBar.h"
#include "ui/widgets/UIProgressBarPart.h"

namespace ui {

// With marks along it: the values at which something can be had.
class UIProgressBarWithCustomParts : public UIProgressBar {
    REFLECTED(UIProgressBar)

    int m_MinValue = 0;
    int m_MaxValue = 1;
    engine::Ref<engine::RectTransform> m_Root;  // of the marks
    engine::Ref<UIProgressBarPart> m_Template;
    engine::Refs<UIProgressBarPart> m_Parts;
    Direction currentDirection = Direction::Horizontal;

    int CurrentValue() const;
    void SetCurrentValue(int value);

    // Puts the mark of that number at the value. New ones are copies of the template.
    virtual void CreatePart(int index, int value);

protected:
    float PlaceOf(int value) const { return PartOf(m_MaxValue, value); }
};

}  // namespace ui
