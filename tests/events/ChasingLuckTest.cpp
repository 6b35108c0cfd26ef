#include "engine/base/Files.h"
#include "events/Days.h"
#include "events/EventController.h"
#include "events/SpecialEventItem.h"
#include "events/cards/ChasingLuckPart.h"
#include "game/Purse.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Five Courses as it ships, in a game without windows.
class ChasingLuckTest : public game::PlayedGame {
protected:
    ChasingLuckTest() {
        const std::string file =
            *engine::Files::Read(engine::Content::DefaultRoot() / "events/ChasingLuck.asset");
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items ChasingLuck\n");
        Write("ChasingLuck",
              "ChasingLuckEventItem\n  id ChasingLuck\n" + file.substr(file.find("  parts\n")));
        StartAgain(Saved::No);
        GoTo("VelmScene");
        EventController::Instance()->StartLocally("ChasingLuck", 10 * engine::Clock::Day, 0);
        game::Purse::Instance()->SetCurrency(100000, core::SoftCurrencyType::Coins);
    }
    static ChasingLuckPart& Cards() {
        auto* event = EventController::Instance()->GetByKey("ChasingLuck");
        return *dynamic_cast<SpecialEventItem&>(*event).GetPart<ChasingLuckPart>();
    }
    // Until a card is empty, or so many stages are passed.
    static void PlayTo(int stage) {
        while (!Cards().IsStopped() && Cards().Progress() < stage) {
            Cards().Open();
        }
    }
    // In another game, where luck won't leave him.
    static void PlayUntilStopped() {
        do {
            if (Cards().IsStopped() || Cards().IsCompleted()) {
                Cards().ReceiveReward();
            }
            if (!Cards().IsPlaying()) {
                ASSERT_TRUE(Cards().TryStartPaidGame());
            }
            PlayTo(Cards().MaxProgress());
        } while (!Cards().IsStopped());
    }
    static int CoinsIn(const ChasingLuckPart::Products& products) {
        int coins = 0;
        for (const game::Product& product : products) {
            coins += product.Source()->ProductName() == "Coins" ? product.Count() : 0;
        }
        return coins;
    }
};

// Played well, it goes on as long as it can, and buys a newspaper only on the second course.
TEST_F(ChasingLuckTest, BringsLessThanItCosts) {
    constexpr int Games = 10000;
    const int before = Coins();
    int finished = 0;
    for (int i = 0; i < Games; ++i) {
        game::Purse::Instance()->AddCurrency(Cards().GamePrice(), core::SoftCurrencyType::Coins);
        ASSERT_TRUE(Cards().TryStartPaidGame());
        PlayTo(Cards().MaxProgress());
        while (Cards().IsStopped() && Cards().Progress() == 1) {
            ASSERT_TRUE(Cards().TryContinue());
            PlayTo(Cards().MaxProgress());
        }
        finished += Cards().IsCompleted();
        Cards().ReceiveReward();
    }
    const double worth = static_cast<double>(Coins() - before) / Games;
    EXPECT_NEAR(worth, 35, 3);
    EXPECT_LT(worth, Cards().GamePrice());
    EXPECT_NEAR(static_cast<double>(finished) / Games, 0.296, 0.02);
}

// Neither a card that was turned nor a game that was begun comes back.
TEST_F(ChasingLuckTest, GoesOnWhereItWasLeft) {
    ASSERT_TRUE(Cards().IsFreeGameAvailable());
    Cards().StartFreeGame();
    StartAgain(Saved::No);
    ASSERT_TRUE(Cards().IsPlaying());
    PlayTo(1);  // nobody eats the first course
    const int won = CoinsIn(Cards().CollectedRewards());
    StartAgain(Saved::No);
    EXPECT_EQ(Cards().Progress(), 1);
    EXPECT_EQ(CoinsIn(Cards().CollectedRewards()), won);
    PlayUntilStopped();
    StartAgain(Saved::No);
    ASSERT_TRUE(Cards().IsStopped());
    const int coins = Coins();
    const int price = Cards().ContinuePrice();
    ASSERT_TRUE(Cards().TryContinue());
    StartAgain(Saved::No);
    EXPECT_EQ(Coins(), coins - price);
    EXPECT_FALSE(Cards().IsStopped());
    for (const auto& [seconds, isFree] : {std::pair(-3 * engine::Clock::Day, false),
                                          {3 * engine::Clock::Day, false},
                                          {engine::Clock::Day, true}}) {
        Wait(seconds);
        EXPECT_EQ(Cards().IsFreeGameAvailable(), isFree) << seconds;
    }
}

TEST_F(ChasingLuckTest, LeavesWhatIsWrappedUpToWhoHasToGo) {
    while (Cards().Progress() < 3) {
        PlayUntilStopped();
    }
    const int all = CoinsIn(Cards().CollectedRewards());
    const int kept = CoinsIn(Cards().SheriffRewards());
    EXPECT_GT(all, kept);
    EXPECT_EQ(CoinsIn(Cards().GetLoseRewards()), all - kept);
    game::Purse::Instance()->SetCurrency(0, core::SoftCurrencyType::Coins);
    EXPECT_FALSE(Cards().TryContinue());
    EXPECT_TRUE(Cards().IsStopped());
    Wait(10 * engine::Clock::Day + 1);  // the event is over in the middle of it
    EventController::Instance()->UpdateEvents();
    Cards().TryContinue();  // as a window that is still open may do
    Cards().ReceiveReward();
    StartAgain(Saved::No);
    EXPECT_EQ(Coins(), kept);
}

}  // namespace events
