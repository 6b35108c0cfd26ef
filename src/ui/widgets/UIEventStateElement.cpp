#include "ui/widgets/UIEventStateElement.h"

namespace ui {

FIELDS(UIEventStateElement, numberText, textColors)

void UIEventStateElement::SetState(int state, int number) {
    if (numberText) {
        numberText->SetText(std::to_string(number));
        if (state >= 0 && state < std::ssize(textColors)) {
            numberText->colour = textColors[state];
        }
    }
    SetState(state);
}

}  // namespace ui
