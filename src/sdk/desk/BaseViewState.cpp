#include "sdk/desk/BaseViewState.h"

namespace sdk {

void BaseViewState::OnEnterState(SupportOverlayController& controller) {
    SupportOverlayState::OnEnterState(controller);
    controller.CurrentOverlay()
        .LoadWindow<BaseSupportHeaderWindow>(HeaderName())
        .Done([this](BaseSupportHeaderWindow* const& header) { _header = header; });
    _header->Open();
    _header->SetTitle(Title());
    Listen(_header->BackButtonClickEvent(), &BaseViewState::OnBackButtonClick);
}

void BaseViewState::OnExitState() {
    HideLoadingScreen();
    _header->Close();
    SupportOverlayState::OnExitState();
}

// --- while the server is asked

void BaseViewState::ShowLoadingScreen() {
    Controller()
        .CurrentOverlay()
        .LoadWindow<Window>(ViewNames::LOADING_SCREEN)
        .Done([this](Window* const& window) { _loadingScreen = window; });
    _loadingScreen->Open();
}

void BaseViewState::HideLoadingScreen() {
    if (_loadingScreen) {
        _loadingScreen->ForceClose();
    }
}

// --- the letters

void BaseViewState::TicketsListTransition(Previous previous) {
    _state = std::move(previous);
    Ask(Server().GetTickets(), &BaseViewState::OnTickets);
}

void BaseViewState::OnTickets(const std::vector<Ticket>& tickets) {
    Controller().SetTickets(tickets);
    // Awaits TicketsListState: go there, and from there back to _state.
}

}  // namespace sdk
