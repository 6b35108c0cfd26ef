#include "sdk/desk/TicketFormLoadingScreenState.h"

#include "sdk/desk/TicketFormState.h"

namespace sdk {

void TicketFormLoadingScreenState::OnEnterState(SupportOverlayController& controller) {
    SupportOverlayState::OnEnterState(controller);
    controller.CurrentOverlay()
        .LoadWindow<Window>(ViewNames::START_LOADING_SCREEN)
        .Done(WhileOpen(&TicketFormLoadingScreenState::OnLoadingScreen));
}

void TicketFormLoadingScreenState::OnLoadingScreen(Window* const& window) {
    _loadingScreen = window;
    _loadingScreen->Open();
    _loadingScreen->GetOpenAnimationPromise().Done(
        WhileOpen(&TicketFormLoadingScreenState::OpenForm));
}

void TicketFormLoadingScreenState::OpenForm() {
    GoTo<TicketFormState>(nullptr, "");
}

void TicketFormLoadingScreenState::OnExitState() {
    _loadingScreen->ForceClose();
    SupportOverlayState::OnExitState();
}

}  // namespace sdk
