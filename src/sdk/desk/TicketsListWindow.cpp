#include "sdk/desk/TicketsListWindow.h"

#include "sdk/desk/TicketButton.h"

namespace sdk {

FIELDS(TicketsListWindow, FIELD_AS(_createNewTicket, "write"),
       FIELD_AS(_refreshDataTime, "refreshSeconds"))

void TicketsListWindow::SetTickets(EmojiService& emoji, const std::vector<Ticket>& tickets,
                                   Scroll scroll) {
    const float place = _list->Object().Need<engine::ScrollView>().Position().y;
    SupportRows rows;
    for (const Ticket& ticket : tickets) {
        rows.push_back(TicketButton::RowOf(ticket));
    }
    _list->CreateList(emoji, rows);
    if (scroll == Scroll::Stays) {
        _list->SetNormalizedPosition(place);
    }
}

engine::Routine TicketsListWindow::AskForNewAnswers() {
    for (;;) {
        co_await engine::Seconds(_refreshDataTime);
        RefreshDataEvent();
    }
}

}  // namespace sdk
