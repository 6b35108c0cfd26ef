#include "sdk/desk/TicketsListState.h"

#include <algorithm>

#include "sdk/desk/DeskText.h"
#include "sdk/desk/TicketFormState.h"
#include "sdk/desk/TicketState.h"

namespace sdk {

std::string TicketsListState::Title() const {
    return DeskText("Support.Letters");
}

void TicketsListState::OnWindowOpen() {
    _window->SetTickets(Controller().emojiService, Controller().tickets, Scroll::ToStart);
    Listen(_window->ElementSelectEvent(), &TicketsListState::OnTicketSelected);
    Listen(_window->CreateTicketEvent(), &TicketsListState::OnCreateTicketButtonClick);
    Listen(_window->RefreshDataEvent, &TicketsListState::SetTickets);
}

void TicketsListState::OnCreateTicketButtonClick() {
    GoTo<TicketFormState>(This(), "");
}

// --- an answer may come while somebody looks at the list

void TicketsListState::SetTickets() {
    Server().GetTickets()->Send().Done(WhileOpen(&TicketsListState::OnTicketsAgain));
}

void TicketsListState::OnTicketsAgain(const ServerResponse<std::vector<Ticket>>& response) {
    if (!response.IsError()) {
        Controller().SetTickets(response.data);
        _window->SetTickets(Controller().emojiService, Controller().tickets, Scroll::Stays);
    }
}

// --- one of them

void TicketsListState::OnTicketSelected(std::string ticketId) {
    const std::vector<Ticket>& tickets = Controller().tickets;
    _ticket = *std::ranges::find(tickets, ticketId, &Ticket::id);
    Ask(Server().GetMessages(ticketId), &TicketsListState::OnMessages);
}

void TicketsListState::OnMessages(const std::vector<Message>& messages) {
    GoTo<TicketState>(PreviousState(), _ticket, messages);
}

}  // namespace sdk
