#include "sdk/desk/BaseViewState.h"

#include "sdk/desk/Patience.h"
#include "sdk/desk/TicketConfirmState.h"
#include "sdk/desk/TicketsListState.h"

namespace sdk {

void BaseViewState::OnEnterState(SupportOverlayController& controller) {
    SupportOverlayState::OnEnterState(controller);
    _header = &controller.GetWindow<BaseSupportHeaderWindow>(HeaderName());
    _header->Open();
    _header->SetTitle(Title());
    Listen(_header->BackButtonClickEvent(), &BaseViewState::OnBackButtonClick);
}

void BaseViewState::OnExitState() {
    HideLoadingScreen();
    _state = nullptr;  // often itself, which would never go then
    _header->Close();
    SupportOverlayState::OnExitState();
}

// --- while the server is asked

void BaseViewState::ShowLoadingScreen() {
    _loadingScreen = &Controller().GetWindow<Window>(ViewNames::LOADING_SCREEN);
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
    if (tickets.empty()) {
        GoTo<TicketConfirmState>(_state, "");
    } else {
        GoTo<TicketsListState>(_state);
    }
}

void BaseViewState::ReturnToTicketsList(Previous previous) {
    _state = std::move(previous);
    ShowLoadingScreen();
    Server().GetTickets()->Send().Done(WhileOpen(&BaseViewState::OnTicketsAgain));
    CallWhenPatienceEnds(WhileOpen(&BaseViewState::ShowKnownTickets));
}

void BaseViewState::OnTicketsAgain(const ServerResponse<std::vector<Ticket>>& response) {
    OnTickets(response.IsError() ? Controller().tickets : response.data);
}

void BaseViewState::ShowKnownTickets() {
    OnTickets(Controller().tickets);
}

}  // namespace sdk
