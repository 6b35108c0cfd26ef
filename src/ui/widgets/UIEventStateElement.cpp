#include "ui/widgets/UIEventStateElement.h"

namespace ui {

FIELDS(UIEventStateElement, numberText, textColors)

void UIEventStateElement::SetState(int state, int number) {
    for (engine::Label* text : numberText) {
        text->SetText(std::to_string(number));
        if (state >= 0 && state < std::ssize(textColors)) {
            text->colour = textColors[state];
        }
    }
    SetState(state);
}

}  // namespace ui
