#pragma once

#include <vector>

#include "engine/scene/Routine.h"
#include "sdk/desk/BaseSupportListWindow.h"

namespace sdk {

enum class Scroll { ToStart, Stays };

// The player's letters. While somebody looks at them, it asks for new answers now and then.
class TicketsListWindow : public BaseSupportListWindow {
    REFLECTED(BaseSupportListWindow)
    engine::Ref<engine::Button> _createNewTicket;
    float _refreshDataTime = 20;

    engine::Event<>& CreateTicketEvent() { return _createNewTicket->clicked; }
    engine::Event<> RefreshDataEvent;

    void SetTickets(EmojiService& emoji, const std::vector<Ticket>& tickets, Scroll scroll);

    void WhenEnabled() override { AskForNewAnswers().Start(); }

private:
    engine::Routine AskForNewAnswers();
};

}  // namespace sdk
