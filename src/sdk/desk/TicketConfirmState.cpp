#include "sdk/desk/TicketConfirmState.h"

#include "sdk/desk/DeskText.h"
#include "sdk/desk/TicketFormState.h"

namespace sdk {

FIELDS(TicketConfirmWindow, FIELD_AS(_createNewTicketButton, "write"),
       FIELD_AS(_cancelButton, "cancel"))

std::string TicketConfirmState::Title() const {
    return DeskText("Support.Letters");
}

void TicketConfirmState::OnWindowOpen() {
    Listen(_window->CreateTicketClickEvent(), &TicketConfirmState::OnCreateTicketButtonClick);
    Listen(_window->CancelingClickEvent(), &TicketConfirmState::OnBackButtonClick);
}

// Who goes back from the letter isn't asked once more.
void TicketConfirmState::OnCreateTicketButtonClick() {
    GoTo<TicketFormState>(PreviousState(), _faqId);
}

}  // namespace sdk
