#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/scene/Routine.h"
#include "events/BaseEventPart.h"
#include "events/HandOut.h"
#include "events/dice/BetsController.h"
#include "events/dice/MoveLogic.h"

namespace events {

// Something that a roll has brought and that the player hasn't got yet.
struct DiceGift {
    REFLECTED()
    int cell = 0;  // 0: it is that of a round
    int lap = 0;   // which one, counted from 0
    int bet = 1;
};

// What a roll did. It has happened before anybody sees it.
struct RollData {
    std::vector<int> Path;  // the letterboxes that he passes, and the one where he stops
    DiceBet bet;
    int scores = 0;  // for his steps
};

// A board game: dice send somebody round a ring of letterboxes. Rolls cost stamps, or coins where
// those run out. Steps bring points, some letterboxes a gift, and so does each round.
//
// A roll is paid, made and saved at once. What it has brought stays due until it is given: by the
// window that shows the roll, else as soon as the player is in the park, else at the event's end.
class DiceEventPart : public EventPart {
    REFLECTED(EventPart)

    DiceConfig diceConfig;
    bool IsRollForCoinsEnabled = true;
    int ticketsForCoin = 2;      // when it is over, so many stamps become...
    game::ProductsPack forThem;  // ... this
    std::string startFueName;

    DiceEventPart();

    // --- how the game stands

    int Position() const { return positionOnBoard; }
    int Lap() const { return lap; }  // the rounds that are complete
    static int Tickets();
    game::ProductsPack& GetLapRewards(int number);
    game::ProductsPack Contents(const DiceGift& gift);  // as it comes with the stake
    game::ProductsPack Worth(int tickets) const;        // when the event is over
    BetsController& Bets() { return bets; }

    // --- a roll

    // At the price that the player has seen. None: it isn't that any more, or the event is over.
    std::optional<RollData> Roll(DiceBet shown);
    RollData Move(const DiceBet& bet);  // the rule alone: it costs nothing, and nobody hears of it
    void SetMoveLogic(std::unique_ptr<IMoveLogic> logic) { moveLogic = std::move(logic); }
    void SetLapForced(int number);  // from now on he is on that round, and rolls as usual

    bool HasGifts() const { return !due.empty(); }
    bool HasGiftOf(int cell) const { return HasGifts() && due.front().cell == cell; }
    game::ProductsPack TakeGift();  // the next one
    void GiveNext(HandOut how);     // the same, shown to the player
    // Whoever shows the roll gives its gifts in time.
    void ShownBy(engine::RoutineHandle routine) { showing = routine; }

    void OnInit() override;
    void StartEvent() override;
    void UpdateEvent() override;
    void EndEvent() override;
    std::string Badge() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    std::vector<DiceBet> GetBetData() const;
    std::vector<Reachable> InReach();
    void GiveAll();
    void ChangeTickets();

    BetsController bets;
    std::unique_ptr<IMoveLogic> moveLogic;  // null: that of the file
    int positionOnBoard = 0;
    int lap = 0;
    std::vector<DiceGift> due;
    engine::RoutineHandle showing;
};

}  // namespace events
