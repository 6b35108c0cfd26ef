#include "ui/widgets/UIProgressBarWithCustomParts.h"

#include "core/util/InstantiateExtension.h"
#include "engine/base/Maths.h"

namespace ui {

using engine::Vec2;

FIELDS(UIProgressBarWithCustomParts, m_MinValue, m_MaxValue, m_Root, m_Template, m_Parts,
       currentDirection)

int UIProgressBarWithCustomParts::CurrentValue() const {
    return _slider ? static_cast<int>(engine::RoundHalfEven(_slider->Value())) : 0;
}

void UIProgressBarWithCustomParts::SetCurrentValue(int value) {
    if (value >= TheSlider().Highest()) {
        _slider->SetValue(static_cast<float>(m_MaxValue));
    } else if (value > _slider->Lowest()) {
        _slider->SetValue(static_cast<float>(value));
    }
}

void UIProgressBarWithCustomParts::CreatePart(int index, int value) {
    if (index >= std::ssize(m_Parts)) {
        m_Parts.push_back(&core::InstantiateExtension::InstantiateClone(
            *m_Template, m_Root->Object(), core::Sibling::SetAsLastSibling, core::CopyIs::On));
    }
    UIProgressBarPart& part = *m_Parts.at(index);
    part.SetValue(value);
    engine::RectTransform& rect = *part.Object().Rect();
    float place = PlaceOf(value);
    if (currentDirection == Direction::Horizontal) {
        rect.SetAnchors({place, rect.AnchorMin().y}, {place, rect.AnchorMax().y});
    } else {
        rect.SetAnchors({rect.AnchorMin().x, place}, {rect.AnchorMax().x, place});
    }
    rect.SetAnchoredPosition(Vec2());
}

}  // namespace ui
