#include "ui/widgets/UIStateElement.h"

namespace ui {

FIELDS(UIStateElement, startState, states)
METHODS(UIStateElement, SetState)

void UIStateElement::SetState(int state) {
    if (state >= 0 && state < static_cast<int>(states.size())) {
        states[m_currentState]->SetActive(false);
        states[state]->SetActive(true);
        m_currentState = state;
    }
}

// A copy begins anew, whatever its original shows.
void UIStateElement::WhenRead() {
    for (engine::SceneObject* state : states) {
        state->SetActive(false);
    }
    SetState(startState);
}

}  // namespace ui
