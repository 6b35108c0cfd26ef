#pragma once

#include <string>
#include <vector>

#include "sdk/desk/BaseViewState.h"
#include "sdk/desk/TicketsListWindow.h"

namespace sdk {

// The player's letters.
class TicketsListState : public ViewState<TicketsListWindow> {
public:
    using ViewState::ViewState;

protected:
    const char* HeaderName() const override { return ViewNames::TICKET_HEADER; }
    std::string Title() const override;
    const char* ViewName() const override { return ViewNames::TICKETS_LIST_WINDOW; }
    void OnWindowOpen() override;

private:
    void OnCreateTicketButtonClick();
    void SetTickets();
    void OnTicketsAgain(const ServerResponse<std::vector<Ticket>>& response);
    void OnTicketSelected(std::string ticketId);
    void OnMessages(const std::vector<Message>& messages);

    Ticket _ticket;  // that is being opened
};

}  // namespace sdk
