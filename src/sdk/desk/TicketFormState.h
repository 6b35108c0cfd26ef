#pragma once

#include <string>

#include "sdk/desk/BaseViewState.h"
#include "sdk/desk/TicketFormWindow.h"

namespace sdk {

// A new letter is written, and sent.
class TicketFormState : public ViewState<TicketFormWindow> {
public:
    // `faqId` is the question that didn't help; empty: none.
    TicketFormState(Previous previousState, std::string faqId)
        : ViewState(std::move(previousState)), _faqId(std::move(faqId)) {}

protected:
    const char* HeaderName() const override { return ViewNames::TICKET_HEADER; }
    std::string Title() const override;
    const char* ViewName() const override { return ViewNames::TICKET_FORM_WINDOW; }
    void OnWindowOpen() override;
    void OnBackButtonClick() override;

private:
    void OnCreateTicketButtonClick(TicketData letter);
    void OnCreated(const Ticket& ticket);

    std::string _faqId;
};

}  // namespace sdk
