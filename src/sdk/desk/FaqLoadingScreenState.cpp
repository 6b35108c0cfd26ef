#include "sdk/desk/FaqLoadingScreenState.h"

#include "sdk/desk/FaqListState.h"

namespace sdk {

void FaqLoadingScreenState::OnEnterState(SupportOverlayController& controller) {
    SupportOverlayState::OnEnterState(controller);
    controller.CurrentOverlay()
        .LoadWindow<Window>(ViewNames::START_LOADING_SCREEN)
        .Done([this](Window* const& window) { _loadingScreen = window; });
    _loadingScreen->Open();
    Listen(controller.onNotificationWindowCloseEvent,
           &FaqLoadingScreenState::OnNotificationWindowClose);
    Server().Init()->Send().Done(WhileOpen(&FaqLoadingScreenState::OnInit));
}

void FaqLoadingScreenState::OnInit(const ServerResponse<Faq>& response) {
    if (!response.IsError()) {
        Controller().TicketsCount = response.data.tickets;
        Controller().MessagesUnread = response.data.messagesUnread;
        FaqCache().Load(Server(), response.data).Done(WhileOpen(&FaqLoadingScreenState::OnFaq));
    } else if (const auto kept = FaqCache().Read()) {
        ShowFaqList(*kept);
    } else {
        Controller().IsResponseValid(response);
    }
}

void FaqLoadingScreenState::OnFaq(const ServerResponse<FaqCache::Topics>& response) {
    if (Controller().IsResponseValid(response)) {
        ShowFaqList(response.data);
    }
}

void FaqLoadingScreenState::ShowFaqList(const FaqCache::Topics& topics) {
    Controller().SetTopics(topics);
    GoTo<FaqListState>();
}

void FaqLoadingScreenState::OnNotificationWindowClose() {
    // Awaits TicketFormState: go there instead. Who finds no answers can still write.
    OnQuitButtonClick();
}

void FaqLoadingScreenState::OnExitState() {
    _loadingScreen->ForceClose();
    SupportOverlayState::OnExitState();
}

}  // namespace sdk
