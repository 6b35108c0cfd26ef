#include "sdk/desk/SupportOverlayState.h"

namespace sdk {

void SupportOverlayState::OnEnterState(SupportOverlayController& controller) {
    ScreenState::OnEnterState(controller);
    ICanvasWindow& canvas = *controller.CurrentOverlay().Canvas();
    Listen(canvas.QuitButtonClickEvent(), &SupportOverlayState::OnQuitButtonClick);
    Listen(canvas.EcsapeButtonClickEvent(), &SupportOverlayState::OnBackButtonClick);
}

void SupportOverlayState::OnBackButtonClick() {
    if (_previousState) {
        Controller().Transition(_previousState);
    } else {
        OnQuitButtonClick();
    }
}

}  // namespace sdk
