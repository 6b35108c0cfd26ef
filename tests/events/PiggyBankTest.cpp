#include "events/EventController.h"
#include "events/piggybank/PiggyBankBuyIapEventPart.h"
#include "events/piggybank/PiggyBankMatch3TaskLogicPart.h"
#include "events/windows/UIEventWindow.h"
#include "settings/levels/LevelLists.h"
#include "tests/events/EventsInGame.h"
#include "tests/game/PlayedGame.h"

namespace events {

// A jar without a shop and without windows. Won levels drop in three times their coins.
class PiggyBankTest : public game::PlayedGame {
protected:
    PiggyBankTest() {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Jar\n");
        Write("Jar",
              "PiggyBankEventItem\n  id Jar\n  m_Segments\n"
              "    - PiggyBankSegment id all, m_Multipler 3\n"
              "      - 0 50 99 small\n      - 100 100 199 large\n"
              "  parts\n    - PiggyBankBuyIapFromMinToMaxEventPart\n"
              "    - PiggyBankBuyIapOnlyMinEventPart\n    - PiggyBankMatch3TaskLogicPart\n");
        StartAgain(Saved::No);
        GoTo("VelmScene");
        EventController::Instance()->StartLocally("Jar", 1000, 0);
    }

    static PiggyBankEventItem& Jar() {
        return dynamic_cast<PiggyBankEventItem&>(*EventController::Instance()->GetByKey("Jar"));
    }
    static PiggyBankMatch3TaskLogicPart& Logic() {
        return *Jar().GetPart<PiggyBankMatch3TaskLogicPart>();
    }
    using Rewards = std::vector<settings::LevelReward>;
    static Rewards Coins(int count) { return {{core::SoftCurrencyType::Coins, count}}; }
};

TEST_F(PiggyBankTest, FillsWithTheCoinsOfWonLevelsAlsoWhenTheGameEndsAmongThem) {
    Rewards atFirst = Coins(10);
    Rewards withTheRest = Coins(15);
    Logic().SendRewardsBeforeConvert(atFirst);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Jar().Balance(), 30);
    Logic().SendRewardsBeforeConvert(atFirst);
    Logic().SendRewardsAfterConvert(withTheRest);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Jar().Balance(), 75);
    withTheRest = Coins(1000);
    Logic().SendRewardsAfterConvert(withTheRest);
    EXPECT_EQ(Jar().Balance(), 199);
    EXPECT_TRUE(Jar().IsFull());
    EXPECT_TRUE(Logic().IsLogicAvailable());
    Wait(1001);
    EXPECT_FALSE(Logic().IsLogicAvailable());  // nobody can buy it any more
}

TEST_F(PiggyBankTest, IsSoldForWhatIsInIt) {
    struct Case {
        int coins;
        int part;
        bool ready;
        int given;
    };
    for (const Case& test : std::vector<Case>{{49, 0, false, 49},
                                              {50, 0, true, 50},
                                              {99, 0, true, 99},
                                              {100, 1, true, 100},
                                              {180, 1, true, 100}}) {
        Jar().SetBalance(test.coins);
        const auto* active = Jar().GetActiveBuyIapPart();
        EXPECT_EQ(active, Jar().GetParts<PiggyBankBuyIapEventPart>()[test.part]) << test.coins;
        EXPECT_EQ(active->IsReadyToBuy(), test.ready) << test.coins;
        EXPECT_EQ(active->GetReward(), test.given) << test.coins;
    }
}

// --- the tip jar that the game ships with

using TipJar = EventsInGame;

// Statistics tell a purchase after a tap from one that the game has offered.
TEST_F(TipJar, HasOpenedByItselfOnlyUntilItsWindowCloses) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Progress().Match3Level = 30;
    EventController::Instance()->StartLocally("PandaBank", 1000, 0);
    auto* jar =
        dynamic_cast<PiggyBankEventItem*>(EventController::Instance()->GetByKey("PandaBank"));
    ASSERT_TRUE(jar);
    UIEventWindow& window = *jar->GetSpecialEventPopup();
    jar->IsPopupAutoShown = true;
    window.OpenWindow();
    game.Wait(1);
    EXPECT_TRUE(jar->IsPopupAutoShown);
    window.ClosePopupDenied();
    EXPECT_FALSE(jar->IsPopupAutoShown);
}

}  // namespace events
