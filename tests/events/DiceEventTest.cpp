#include <cmath>

#include "engine/base/Files.h"
#include "events/Days.h"
#include "events/EventController.h"
#include "events/dice/DiceTournamentEventItem.h"
#include "game/Purse.h"
#include "tests/game/PlayedGame.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace events {

using core::SoftCurrencyType;

// Wrong Address as it ships, in a game without windows.
class DiceEventTest : public game::PlayedGame {
protected:
    DiceEventTest() {
        const std::string file =
            *engine::Files::Read(engine::Content::DefaultRoot() / "events/DiceEvent.asset");
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items DiceEvent\n");
        Write("DiceEvent",
              "DiceTournamentEventItem\n  id DiceEvent\n" + file.substr(file.find("  parts\n")));
        StartAgain(Saved::No);
        Begin();
    }
    void Begin() {
        GoTo("VelmScene");
        EventController::Instance()->StartLocally("DiceEvent", 3 * engine::Clock::Day, 0);
    }
    static DiceEventPart& Board() {
        auto* event = EventController::Instance()->GetByKey("DiceEvent");
        return *dynamic_cast<SpecialEventItem&>(*event).GetPart<DiceEventPart>();
    }
    static int Points() { return Board().EventItem->GetPart<TournamentPart>()->Scores; }
    static int Has(SoftCurrencyType type) { return game::Purse::Instance()->GetCurrency(type); }
    static void Set(int stamps, int coins) {
        game::Purse::Instance()->SetCurrency(stamps, SoftCurrencyType::DiceTickets);
        game::Purse::Instance()->SetCurrency(coins, SoftCurrencyType::Coins);
    }
    static std::optional<RollData> Roll() {
        return Board().Roll(*Board().Bets().GetActiveBetData());
    }
    static void Send(int moves) { Board().SetMoveLogic(std::make_unique<DiceCheatLogic>(moves)); }
};

// One in three leads to a gift, wherever he stands, and two together are rare.
TEST_F(DiceEventTest, FallsAsTold) {
    constexpr int Rolls = 100000;
    int gifts = 0;
    int jackpots = 0;
    std::vector<int> visits(Board().diceConfig.stepsInLap);
    for (int i = 0; i < Rolls; ++i) {
        const std::size_t moves = Board().Move({}).Path.size();
        ASSERT_GE(moves, 2u);
        ASSERT_LE(moves, 12u);
        ++visits[Board().Position()];
        if (CellData* gift = Board().diceConfig.FindGift(Board().Position())) {
            ++gifts;
            jackpots += gift->productsPack.Products().size() > 1;
        }
    }
    EXPECT_NEAR(static_cast<double>(gifts) / Rolls, 1 / 3., 0.01);
    EXPECT_NEAR(static_cast<double>(jackpots) / gifts, 0.04, 0.02);
    EXPECT_GT(*std::ranges::min_element(visits), 0);
}

TEST_F(DiceEventTest, ChargesWhatItHasShown) {
    struct Case {
        int stamps, coins, presses;
        int multiplier, price;
        SoftCurrencyType currency;
    };
    for (const Case& one : {Case{25, 500, 0, 1, 10, SoftCurrencyType::DiceTickets},
                            {25, 500, 1, 2, 20, SoftCurrencyType::DiceTickets},
                            {25, 500, 2, 1, 10, SoftCurrencyType::DiceTickets},
                            {50, 0, 2, 5, 50, SoftCurrencyType::DiceTickets},
                            {9, 120, 1, 2, 100, SoftCurrencyType::Coins}}) {
        Set(one.stamps, one.coins);
        while (Board().Bets().GetActiveBetData()->multiplier > 1) {
            Board().Bets().SetupNext();
        }
        for (int i = 0; i < one.presses; ++i) {
            Board().Bets().SetupNext();
        }
        const DiceBet expected{one.multiplier, one.currency, one.price};
        ASSERT_EQ(Board().Bets().GetActiveBetData(), expected);
        ASSERT_TRUE(Roll());
        const bool isForCoins = one.currency == SoftCurrencyType::Coins;
        EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), one.stamps - (isForCoins ? 0 : one.price));
        EXPECT_EQ(Has(SoftCurrencyType::Coins), one.coins - (isForCoins ? one.price : 0));
    }
    // What is too dear now is charged neither at the old price nor at another.
    Set(50, 0);
    Board().Bets().GetActiveBetData();
    Board().Bets().SetupNext();
    Board().Bets().SetupNext();
    const DiceBet seen = *Board().Bets().GetActiveBetData();
    EXPECT_EQ(seen.price, 50);
    Set(25, 0);
    EXPECT_FALSE(Board().Roll(seen));
    EXPECT_EQ(Board().Bets().GetActiveBetData()->price, 20);
    Set(9, 49);
    EXPECT_FALSE(Board().Bets().GetActiveBetData());
    EXPECT_FALSE(Board().Roll(seen));
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 9);
}

// Killed while Emil is still on his way: the roll has happened, and its gifts come in the park.
TEST_F(DiceEventTest, LosesNothingOnTheWay) {
    Set(100, 0);
    Send(12);
    ASSERT_TRUE(Roll());
    StartAgain(Saved::No);
    EXPECT_EQ(Board().Position(), 12);
    EXPECT_EQ(Points(), 120);
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 90);
    EXPECT_TRUE(Board().HasGifts());
    GoTo("VelmScene");
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 15);
    EventController::Instance()->UpdateEvents();
    StartAgain(Saved::No);
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 15);
    Send(12);  // past the start, to nothing but post
    ASSERT_TRUE(Roll());
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Board().Lap(), 1);
    EXPECT_EQ(Points(), 120 + 120 + 100);
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 15 + 40);
}

TEST_F(DiceEventTest, BringsAsMuchMoreAsWasStaked) {
    Set(100, 0);
    while (Board().Bets().GetActiveBetData()->multiplier != 5) {
        ASSERT_TRUE(Board().Bets().SetupNext());
    }
    Send(12);
    ASSERT_TRUE(Roll());
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 5 * 15);
}

TEST_F(DiceEventTest, TurnsStampsIntoCoinsOnceAndBeginsAfresh) {
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 30);
    Set(37, 0);
    Send(3);
    ASSERT_TRUE(Roll());
    StartAgain(Saved::No, 4 * engine::Clock::Day);  // it ends while he is away
    GoTo("VelmScene");
    EventController::Instance()->UpdateEvents();
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 13);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Has(SoftCurrencyType::Coins), 13);
    Begin();
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 30);
    EXPECT_EQ(Board().Position(), 0);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 30);
}

// Such a file is no fault: he pays what a roll costs, and walks round for nothing but points.
TEST_F(DiceEventTest, NeedsNeitherStakesNorGiftsForRounds) {
    Write("DiceEvent",
          "DiceTournamentEventItem\n  id DiceEvent\n  parts\n"
          "    - OverridedCurrencyPart type DiceTickets\n"
          "    - DiceEventPart\n      diceConfig\n        rollCost 10, stepsInLap 10\n");
    StartAgain(Saved::No);
    Begin();
    Set(10, 0);
    Send(12);
    ASSERT_TRUE(Roll());
    EXPECT_EQ(Board().Lap(), 1);
    EXPECT_FALSE(Board().HasGifts());
    EXPECT_EQ(Has(SoftCurrencyType::DiceTickets), 0);
}

// --- in a level with its windows

using DiceNote = levelscreen::DrawnLevel;

// The next level may begin before the note of the one before would have gone.
TEST_F(DiceNote, StaysForItsOwnTimeAtEachLevelsStart) {
    auto& note = *ui::UIMainController::FindWindow<ui::UIBaseWindow>("DiceMatch3NotificationPopup");
    note.OpenWindow();
    Wait(1.5f);
    note.HideWindowImmediately();
    note.OpenWindow();
    Wait(1);
    EXPECT_TRUE(note.IsWindowVisible());
    Wait(1.5f);
    EXPECT_FALSE(note.IsWindowVisible());
}

}  // namespace events
