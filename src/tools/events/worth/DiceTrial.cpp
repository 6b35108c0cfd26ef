#include "events/dice/DiceEventPart.h"
#include "tools/events/worth/EventWorth.h"

namespace tools {

// Rolls for coins, until each kind of round was paid once.
static void RollDice(events::DiceEventPart& board, EventWorth& worth) {
    const events::DiceBet bet{.price = board.diceConfig.rollCostInCoins};
    while (board.Lap() < std::ssize(board.diceConfig.lapRewards)) {
        worth.Takes(1);
        worth.Costs(bet.price);
        board.Move(bet);
        while (board.HasGifts()) {
            game::ProductsPack gift = board.TakeGift();
            worth.Brings(gift);
        }
    }
}

static const EventTrial rollDice(&RollDice);

}  // namespace tools
