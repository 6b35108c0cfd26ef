#include "sdk/desk/TicketState.h"

#include <set>

#include "sdk/desk/TicketButton.h"

namespace sdk {

std::string TicketState::Title() const {
    return TicketButton::NumberText(_ticket.issue);
}

void TicketState::OnWindowOpen() {
    Server().ReadTicket(_ticket.id)->Send();
    _window->SetData(Controller().emojiService, _ticket, _messages);
    LoadPhotos();
    Listen(_window->PostMessageButtonClickEvent, &TicketState::OnPostMessageButtonClick);
    Listen(_window->RateEvent, &TicketState::OnRateClick);
}

// Each comes when it comes; nobody has to wait for them to read.
void TicketState::LoadPhotos() {
    std::set<std::string> photos;
    for (const Message& message : _messages) {
        if (!message.agentPhoto.empty() && !_window->HasPhoto(message.agentPhoto) &&
            photos.insert(message.agentPhoto).second) {
            Server().LoadImage(message.agentPhoto).Send().Done(WhileOpen(&TicketState::OnPhoto));
        }
    }
}

void TicketState::OnPhoto(const LoadImageResponse& photo) {
    _window->SetPhoto(photo.url, photo.texture);
}

// --- writing back

void TicketState::OnPostMessageButtonClick(std::string text) {
    Ask(Server().SendMessage(_ticket.id, text, MessageType::Message), &TicketState::OnPosted);
}

void TicketState::OnPosted(const engine::Json&) {
    _window->OnPosted();
}

void TicketState::OnRateClick(int rating) {
    Ask(Server().RateTicket(_ticket.id, static_cast<std::uint8_t>(rating)), &TicketState::OnRated);
}

void TicketState::OnRated(const engine::Json&) {
    _window->OnRated();
}

void TicketState::OnBackButtonClick() {
    if (!IsAsking()) {
        ReturnToTicketsList(PreviousState());
    }
}

}  // namespace sdk
