#pragma once

#include <string>

#include "engine/canvas/Button.h"
#include "sdk/desk/BaseViewState.h"

namespace sdk {

// Asks who has never written whether they want to.
class TicketConfirmWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _createNewTicketButton;
    engine::Ref<engine::Button> _cancelButton;

    engine::Event<>& CreateTicketClickEvent() { return _createNewTicketButton->clicked; }
    engine::Event<>& CancelingClickEvent() { return _cancelButton->clicked; }
};

class TicketConfirmState : public ViewState<TicketConfirmWindow> {
public:
    // `faqId` is the question that didn't help; empty: none.
    TicketConfirmState(Previous previousState, std::string faqId)
        : ViewState(std::move(previousState)), _faqId(std::move(faqId)) {}

protected:
    const char* HeaderName() const override { return ViewNames::TICKET_HEADER; }
    std::string Title() const override;
    const char* ViewName() const override { return ViewNames::TICKET_CONFIRM_WINDOW; }
    void OnWindowOpen() override;

private:
    void OnCreateTicketButtonClick();

    std::string _faqId;
};

}  // namespace sdk
