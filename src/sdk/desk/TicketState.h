#pragma once

#include <string>
#include <vector>

#include "sdk/desk/BaseViewState.h"
#include "sdk/desk/TicketWindow.h"

namespace sdk {

// One of the player's letters, with all that was written back and forth.
class TicketState : public ViewState<TicketWindow> {
public:
    TicketState(Previous previousState, Ticket ticket, std::vector<Message> messages)
        : ViewState(std::move(previousState)),
          _ticket(std::move(ticket)),
          _messages(std::move(messages)) {}

protected:
    const char* HeaderName() const override { return ViewNames::TICKET_HEADER; }
    std::string Title() const override;
    const char* ViewName() const override { return ViewNames::TICKET_WINDOW; }
    void OnWindowOpen() override;
    void OnBackButtonClick() override;

private:
    void LoadPhotos();
    void OnPhoto(const LoadImageResponse& photo);
    void OnPostMessageButtonClick(std::string text);
    void OnPosted(const engine::Json&);
    void OnRateClick(int rating);
    void OnRated(const engine::Json&);

    Ticket _ticket;
    std::vector<Message> _messages;
};

}  // namespace sdk
