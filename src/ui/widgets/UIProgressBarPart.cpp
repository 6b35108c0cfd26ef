#include "ui/widgets/UIProgressBarPart.h"

namespace ui {

FIELDS(UIProgressBarPart, m_Info, m_Image, reference, m_Value)

void UIProgressBarPart::WhenCreated() {
    const engine::Picture* sprite = reference.bundlePath.empty() ? nullptr : reference.GetSource();
    if (sprite) {
        m_Image->picture = sprite->name;
    }
}

void UIProgressBarPart::SetValue(int value) {
    m_Value = value;
    m_Info->SetText(std::to_string(value));
}

}  // namespace ui
