#include "events/dice/DiceAnalyticsPart.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTODiceEventAfterRollData.h"
#include "events/CompositeEventItem.h"
#include "events/tournaments/TournamentPart.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"

namespace events {

using analytics::AnalyticsWords;

FIELDS(DiceAnalyticsPart)

void DiceAnalyticsPart::SendSpendRollAnalytics(const DiceBet& paid) const {
    game::DTOProduct::Of(analytics::AnalyticsConstants::GetProductByCurrency(paid.currency),
                         paid.price, game::Purse::Instance()->GetCurrency(paid.currency))
        .For("x" + std::to_string(paid.multiplier), AnalyticsWords::DICE_EVENT)
        .Report(game::Moved::Spent);
}

void DiceAnalyticsPart::SendAfterRollAnalyticsData(const RollData& roll) const {
    const auto& board = *EventItem->GetPart<DiceEventPart>();
    const int last = roll.Path.back();
    const bool hasPassed = std::ranges::count(roll.Path, 0) > 0;
    if (hasPassed) {
        SendStage(roll, 0, board.Lap(), board.diceConfig.scorePerLap);
        SendPoints(AnalyticsWords::DICE_NEW_LOOP, board.diceConfig.scorePerLap);
    }
    SendPoints(AnalyticsWords::DICE_REGULAR_CELL, roll.scores);
    if (last != 0) {
        SendStage(roll, last, board.Lap() + 1, roll.scores);
    }
}

void DiceAnalyticsPart::SendPoints(const char* forWhat, int points) const {
    const auto* table = EventItem->GetPart<TournamentPart>();
    game::DTOProduct::Of({0, AnalyticsWords::DICE_TOURNAMENT_POINTS}, points,
                         table ? table->Scores : 0)
        .For(forWhat, AnalyticsWords::DICE_EVENT)
        .Report(game::Moved::Given);
}

void DiceAnalyticsPart::SendStage(const RollData& roll, int stage, int loop, int points) const {
    auto& board = *EventItem->GetPart<DiceEventPart>();
    const auto* table = EventItem->GetPart<TournamentPart>();
    const bool isForTickets = roll.bet.currency == core::SoftCurrencyType::DiceTickets;
    analytics::DTODiceEventAfterRollData data;
    data.rollPrice = roll.bet.price;
    data.rollCurrency = isForTickets ? 0 : 1;
    data.xBet = roll.bet.multiplier;
    data.ticketBalance = board.Tickets() + (isForTickets ? roll.bet.price : 0);
    data.stage = stage;
    data.loop = loop;
    data.loopComplete = stage == 0 ? 1 : 0;
    data.result = 1;
    data.rewardType = AnalyticsWords::DICE_TOURNAMENT_POINTS;
    data.rewardAmount = points;
    if (stage == 0 || board.diceConfig.FindGift(stage)) {
        game::ProductsPack reward =
            board.Contents({stage, loop - 1, stage == 0 ? 1 : roll.bet.multiplier});
        const bool isJackpot = reward.Products().size() > 1;
        if (isJackpot) {
            data.rewardType = AnalyticsWords::DICE_JACKPOT;
            data.rewardAmount = 1;
        } else if (!reward.Products().empty()) {
            data.rewardType = reward.Products().front().Source()->ProductName();
            data.rewardAmount = reward.Products().front().Count();
        }
    }
    if (table) {
        const bool isUnderWay = stage == 0 && roll.Path.back() != 0;
        data.score = table->Scores - (isUnderWay ? roll.scores : 0);
        data.ranking = table->Position == TournamentPart::NoSeat ? -1 : table->Position;
        data.groupId = table->Id.size() > 2 ? table->Id.substr(2) : "";
    }
    analytics::AnalyticsController::Call(&analytics::IDiceEventHandler::OnRollCompleted, data);
}

}  // namespace events
