#include "sdk/desk/TicketFormState.h"

#include "sdk/account/KorvaneId.h"
#include "sdk/desk/DeskText.h"
#include "sdk/desk/TicketsListState.h"

namespace sdk {

std::string TicketFormState::Title() const {
    return DeskText("Support.NewLetter");
}

void TicketFormState::OnWindowOpen() {
    _window->SetData(Controller().emojiService, _faqId,
                     std::to_string(KorvaneId::CurrentAccount()->InternalUserId()));
    Listen(_window->CreateTicketButtonClickEvent, &TicketFormState::OnCreateTicketButtonClick);
}

void TicketFormState::OnCreateTicketButtonClick(TicketData letter) {
    Ask(Server().CreateTicket(letter.name, letter.type, letter.message, letter.faqId, letter.email,
                              letter.subject),
        &TicketFormState::OnCreated);
}

// Until the answer comes, nobody knows whether the letter has gone.
void TicketFormState::OnBackButtonClick() {
    if (!IsAsking()) {
        ViewState::OnBackButtonClick();
    }
}

// Letters from which somebody came here are shown anew, not twice.
void TicketFormState::OnCreated(const Ticket& ticket) {
    _window->OnCreateTicket();
    Controller().tickets.insert(Controller().tickets.begin(), ticket);
    const bool isFromLetters = dynamic_cast<TicketsListState*>(PreviousState().get()) != nullptr;
    ReturnToTicketsList(isFromLetters ? PreviousState()->PreviousState() : PreviousState());
}

}  // namespace sdk
