#include "sdk/desk/FaqLoadingScreenState.h"

#include "sdk/desk/FaqListState.h"
#include "sdk/desk/Patience.h"
#include "sdk/desk/TicketFormState.h"

namespace sdk {

void FaqLoadingScreenState::OnEnterState(SupportOverlayController& controller) {
    SupportOverlayState::OnEnterState(controller);
    _loadingScreen = &controller.GetWindow<Window>(ViewNames::START_LOADING_SCREEN);
    _loadingScreen->Open();
    Listen(controller.onNotificationWindowCloseEvent,
           &FaqLoadingScreenState::OnNotificationWindowClose);
    Server().Init()->Send().Done(WhileOpen(&FaqLoadingScreenState::OnInit));
    CallWhenPatienceEnds(WhileOpen(&FaqLoadingScreenState::OnLongWait));
}

void FaqLoadingScreenState::OnLongWait() {
    ShowKeptFaq();
}

bool FaqLoadingScreenState::ShowKeptFaq() {
    const auto kept = FaqCache().Read();
    if (kept) {
        ShowFaqList(*kept);
    }
    return kept.has_value();
}

void FaqLoadingScreenState::OnInit(const ServerResponse<Faq>& response) {
    Controller().TicketsCount =
        response.IsError() ? SupportOverlayController::Unknown : response.data.tickets;
    Controller().MessagesUnread = response.data.messagesUnread;
    if (!response.IsError()) {
        FaqCache().Load(Server(), response.data).Done(WhileOpen(&FaqLoadingScreenState::OnFaq));
    } else if (!ShowKeptFaq()) {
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

// Who finds no answers can still write.
void FaqLoadingScreenState::OnNotificationWindowClose() {
    GoTo<TicketFormState>(nullptr, "");
}

void FaqLoadingScreenState::OnExitState() {
    _loadingScreen->ForceClose();
    SupportOverlayState::OnExitState();
}

}  // namespace sdk
