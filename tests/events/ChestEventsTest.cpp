/*
 * Follows a chest that fills with won levels through restarts and the end of its event, and checks
 * that its coins are paid once or, where nothing was earned, not at all. Run writes the event,
 * restarts the game so that it is read, and starts it for 1000 seconds. SetWon then moves the
 * player's level without telling the chest, which catches up when events are updated or the game
 * starts again.
 */
#include "events/EventController.h"
#include "events/chests/ConditionalChestEventItem.h"
#include "game/Purse.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Chests that fill with won levels, without a window. In each lie ten coins or twenty.
class ChestEventsTest : public game::PlayedGame {
protected:
    void Run(const std::string& kind, const std::string& part, int wonBefore = 0) {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Hamper\n");
        Write("Hamper",
              kind + "\n  id Hamper\n  parts\n    - " + part +
                  "\n      match3Data\n        step 3\n"
                  "      m_Pack\n        - NestedWeightedProductsPack\n          -\n"
                  "            - 10 products/Coins 1\n            - 20 products/Coins 1\n");
        StartAgain(Saved::No);
        GoTo("VelmScene");
        // Comes before the start, so that these levels count as won before the event and not
        // during it.
        SetWon(wonBefore);
        Events().StartLocally("Hamper", 1000, 0);
    }
    // Match3Level is the level to be played next, hence one more than the levels won.
    void SetWon(int levels) { Progress().Match3Level = levels + 1; }
    static EventController& Events() { return *EventController::Instance(); }
    static ChestPart& Chest() {
        return *dynamic_cast<ChestEventItem&>(*Events().GetByKey("Hamper")).GetPart<ChestPart>();
    }
    static int CoinsInChest() { return Chest().GetReward().at(0)->Count(); }
};

TEST_F(ChestEventsTest, FillWithTheLevelsOfTheirLineAndAreOpenedOnce) {
    Run("ChestEventItem", "ChestPart", 4);
    // A chest takes 3 levels, counted from the player's first: 4 won levels are one full line and
    // 1 more. With 6 the line is full and shows 3, not 0, until the chest is opened.
    EXPECT_EQ(Chest().CurrentProgress(), 1);
    const int inside = CoinsInChest();
    const int coins = Coins();
    SetWon(6);
    for (int i = 0; i < 2; ++i) {  // nobody had told the chest, and then somebody had
        StartAgain(Saved::Yes);
        GoTo("VelmScene");
        Events().UpdateEvents();
        EXPECT_TRUE(Chest().CanGetReward());
        EXPECT_EQ(Chest().CurrentProgress(), 3);
    }
    SetWon(7);
    EXPECT_EQ(CoinsInChest(), inside);  // as the player was told
    Chest().UseReward();
    StartAgain(Saved::No);
    GoTo("VelmScene");
    Events().UpdateEvents();
    EXPECT_EQ(Coins(), coins + inside);
    EXPECT_FALSE(Chest().CanGetReward());
}

TEST_F(ChestEventsTest, AreAllThePlayersWhoHasWonOnAndOn) {
    Run("ChestEventItem", "ChestPart");
    const int coins = Coins();
    SetWon(8);
    Wait(1001);
    Events().UpdateEvents();  // it is over
    // 8 levels fill two chests and leave 2 over. Each chest holds 10 or 20 coins, so the two bring
    // 20 to 40.
    EXPECT_TRUE(Coins() >= coins + 20 && Coins() <= coins + 40);
    EXPECT_EQ(Chest().CurrentProgress(), 2);
}

// The player was away all the time that it ran.
TEST_F(ChestEventsTest, GiveNothingWhereTheyNeverBegan) {
    Run("ChestEventItem", "ChestPart", 8);
    Events().EndNow(*Events().GetByKey("Hamper"));
    const std::int64_t now = EventItem::GetCurrentTime();
    // The dates are in milliseconds. The wait of 3100 seconds jumps over both start and end, so
    // the 8 levels won earlier must not be paid as full chests.
    Events().AddEvent({"Hamper", 0, (now + 2000) * 1000, (now + 3000) * 1000});
    const int coins = Coins();
    Wait(3100);
    Events().UpdateEvents();
    EXPECT_EQ(Coins(), coins);
}

TEST_F(ChestEventsTest, MayCountOnlyWhatWasWonSinceTheyBegan) {
    Run("ConditionalChestEventItem", "ConditionalChestPart", 7);
    auto& chest = dynamic_cast<ConditionalChestPart&>(Chest());
    EXPECT_EQ(chest.CurrentProgress(), 0);
    for (int i = 0; i < 4; ++i) {
        // Before the increments the count is 0, 1, 2, 3, so the reward is ready from the fourth
        // round on. The last increment goes past a full chest and must do no harm.
        EXPECT_EQ(chest.CanGetReward(), i > 2);
        chest.IncrementLevel();
    }
    StartAgain(Saved::Yes);
    GoTo("VelmScene");
    EXPECT_TRUE(Chest().CanGetReward());
    Chest().UseReward();
    EXPECT_FALSE(Chest().CanGetReward());
    EXPECT_FALSE(Events().GetByKey("Hamper")->IsAvailable());
}

}  // namespace events
