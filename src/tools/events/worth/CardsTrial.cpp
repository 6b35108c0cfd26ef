#include "events/cards/ChasingLuckPart.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// A game that is paid for, played as well as one can: it goes on to the end, and only an empty card
// of the second stage is worth paying for.
static void PlayCards(events::ChasingLuckPart& game, EventWorth& worth) {
    worth.Takes(1);
    worth.Costs(game.GamePrice());
    while (game.Progress() < game.MaxProgress() && (!game.IsStopped() || game.Progress() == 1)) {
        if (game.IsStopped()) {
            worth.Costs(game.ContinuePrice());
        }
        game.Turn();
    }
    for (game::Product& won : game.KeptRewards()) {
        worth.Brings(won);
    }
    if (game.Progress() == game.MaxProgress()) {
        worth.Brings(game.grandPrize);
    }
}

static const EventTrial playCards(&PlayCards);

}  // namespace tools
