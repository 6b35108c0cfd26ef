#include "events/dice/DiceEventPart.h"

#include <algorithm>
#include <utility>

#include "account/GameServer.h"
#include "analytics/AnalyticsWords.h"
#include "events/CompositeEventItem.h"
#include "events/dice/DiceAnalyticsPart.h"
#include "events/dice/DiceChangeTicketsPopup.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/StorageController.h"
#include "ui/windows/UIMainController.h"

namespace events {

using core::SoftCurrencyType;
using game::ProductsPack;

FIELDS(DiceGift, cell, lap, bet)
FIELDS(DiceEventPart, diceConfig, IsRollForCoinsEnabled, ticketsForCoin, forThem, startFueName)

DiceEventPart::DiceEventPart() : bets([this] { return GetBetData(); }) {}

void DiceEventPart::OnInit() {
    if (diceConfig.bets.empty()) {
        diceConfig.bets.resize(1);  // what a roll costs, and no more
    }
    if (diceConfig.lapRewards.empty()) {
        diceConfig.lapRewards.resize(1);  // nothing in it
    }
    // Statistics ask each thing for its pack, also while several gifts are on their way.
    for (ProductsPack& reward : diceConfig.lapRewards) {
        reward.WhenRead();
    }
    for (CellData& cell : diceConfig.rewardCellDatas) {
        cell.productsPack.WhenRead();
    }
    forThem.WhenRead();
}

// --- how the game stands

int DiceEventPart::Tickets() {
    return game::Purse::Instance()->GetCurrency(SoftCurrencyType::DiceTickets);
}

ProductsPack& DiceEventPart::GetLapRewards(int number) {
    return diceConfig.lapRewards.at(number % diceConfig.lapRewards.size());
}

ProductsPack DiceEventPart::Contents(const DiceGift& gift) {
    ProductsPack contents =
        gift.cell == 0 ? GetLapRewards(gift.lap) : diceConfig.FindGift(gift.cell)->productsPack;
    for (game::Product& product : contents.Products()) {
        product.SetCount(product.Count() * gift.bet);
    }
    return contents;
}

// Stamps first: for coins he rolls only when there are too few of them for the lowest stake.
std::vector<DiceBet> DiceEventPart::GetBetData() const {
    const game::Purse& purse = *game::Purse::Instance();
    std::vector<DiceBet> affordable;
    auto add = [&](SoftCurrencyType currency, int price) {
        for (const BetData& bet : diceConfig.bets) {
            if (purse.HasCurrencyAmount(bet.Multiplier * price, currency)) {
                affordable.push_back({bet.Multiplier, currency, bet.Multiplier * price});
            }
        }
    };
    add(SoftCurrencyType::DiceTickets, diceConfig.rollCost);
    if (affordable.empty() && IsRollForCoinsEnabled) {
        add(SoftCurrencyType::Coins, diceConfig.rollCostInCoins);
    }
    return affordable;
}

// So many rolls wait for the player.
std::string DiceEventPart::Badge() const {
    if (GetBetData().empty() || !account::GameServer::Instance().IsOnline()) {
        return "";
    }
    const int rolls = Tickets() / diceConfig.rollCost;
    return rolls > 0 ? std::to_string(rolls) : "!";
}

// --- a roll

std::optional<RollData> DiceEventPart::Roll(DiceBet shown) {
    game::Purse& purse = *game::Purse::Instance();
    if (EventItem->IsEventEnd() || bets.GetActiveBetData() != shown ||
        !purse.TrySubstractCurrency(shown.price, shown.currency)) {
        return std::nullopt;
    }
    const auto* analytics = EventItem->GetPart<DiceAnalyticsPart>();
    if (analytics) {
        analytics->SendSpendRollAnalytics(shown);
    }
    const int before = lap;
    RollData roll = Move(shown);
    dynamic_cast<TournamentEventItem&>(*EventItem)
        .AddScores(roll.scores + (lap - before) * diceConfig.scorePerLap);
    if (analytics) {
        analytics->SendAfterRollAnalyticsData(roll);
    }
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    return roll;
}

RollData DiceEventPart::Move(const DiceBet& bet) {
    const MoveLogic usual(diceConfig.withRewardWeight, diceConfig.withoutRewardWeight);
    const IMoveLogic* logic = moveLogic ? moveLogic.get() : &usual;
    const int moves = logic->Select(InReach(), bet.multiplier);
    RollData roll{.bet = bet, .scores = moves * diceConfig.scorePerCell * bet.multiplier};
    for (int i = 0; i < moves; ++i) {
        positionOnBoard = (positionOnBoard + 1) % diceConfig.stepsInLap;
        roll.Path.push_back(positionOnBoard);
        if (positionOnBoard == 0) {
            if (!GetLapRewards(lap).Products().empty()) {
                due.push_back({.lap = lap});
            }
            ++lap;
        }
    }
    if (diceConfig.FindGift(positionOnBoard)) {
        due.push_back({.cell = positionOnBoard, .bet = bet.multiplier});
    }
    return roll;
}

void DiceEventPart::SetLapForced(int number) {
    lap = std::max(number, 0);
    moveLogic = nullptr;
}

std::vector<Reachable> DiceEventPart::InReach() {
    constexpr int Faces = 6;
    std::vector<Reachable> cells;
    for (int moves = diceConfig.diceCount; moves <= diceConfig.diceCount * Faces; ++moves) {
        const int cell = (positionOnBoard + moves) % diceConfig.stepsInLap;
        cells.push_back({moves, diceConfig.FindGift(cell)});
    }
    return cells;
}

// --- what it brings

ProductsPack DiceEventPart::TakeGift() {
    ProductsPack gift = Contents(due.front());
    due.erase(due.begin());
    return gift;
}

void DiceEventPart::GiveNext(HandOut how) {
    ProductsPack given = Contents(due.front());
    HandOut::Give(given, [this] { due.erase(due.begin()); }, std::move(how));
}

void DiceEventPart::GiveAll() {
    while (HasGifts()) {
        GiveNext({});
    }
}

// Of a roll that nobody has seen to its end.
void DiceEventPart::UpdateEvent() {
    if (!showing.IsRunning()) {
        GiveAll();
    }
}

void DiceEventPart::StartEvent() {
    game::DTOProduct::Of(
        analytics::AnalyticsConstants::GetProductByCurrency(SoftCurrencyType::DiceTickets),
        Tickets(), Tickets())
        .For(analytics::AnalyticsWords::DICE_TOURNAMENT_START,
             analytics::AnalyticsWords::DICE_EVENT)
        .Report(game::Moved::Given);
}

void DiceEventPart::EndEvent() {
    if (EventItem->IsStarted()) {
        GiveAll();
        ChangeTickets();
    }
}

ProductsPack DiceEventPart::Worth(int tickets) const {
    ProductsPack coins = forThem;
    for (game::Product& product : coins.Products()) {
        product.SetCount(product.Count() * (tickets / ticketsForCoin));
    }
    return coins;
}

// Both at once: he has either the stamps or what they became.
void DiceEventPart::ChangeTickets() {
    auto take = [] { game::Purse::Instance()->SetCurrency(0, SoftCurrencyType::DiceTickets); };
    if (Tickets() < ticketsForCoin) {
        return take();
    }
    if (auto* window = ui::Window<DiceChangeTicketsPopup>()) {
        window->tickets = Tickets();
    }
    ProductsPack given = Worth(Tickets());
    HandOut::Give(given, take, {.popup = DiceChangeTicketsPopup::File});
}

// --- what is kept

void DiceEventPart::Load(const EventData::SEvent& record) {
    if (auto* own = dynamic_cast<const DiceEventSaveItem*>(&record)) {
        positionOnBoard = own->position;
        lap = own->lap;
        due = own->due;
        // The letterboxes may hold others since an update.
        positionOnBoard = std::clamp(positionOnBoard, 0, diceConfig.stepsInLap - 1);
        std::erase_if(due, [this](const DiceGift& gift) {
            return gift.cell != 0 && !diceConfig.FindGift(gift.cell);
        });
    }
}

void DiceEventPart::Save(EventData::SEvent& record) const {
    if (auto* own = dynamic_cast<DiceEventSaveItem*>(&record)) {
        own->position = positionOnBoard;
        own->lap = lap;
        own->due = due;
    }
}

}  // namespace events
