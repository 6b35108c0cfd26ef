#include "engine/base/Clock.h"
#include "events/battlepass/BattlePassPart.h"
#include "events/parts/RewardPart.h"
#include "game/Purse.h"
#include "game/products/Present.h"
#include "game/save/StorageController.h"
#include "shop/purchases/IapController.h"
#include "tests/events/EventsInGame.h"

namespace events {

using core::SoftCurrencyType;
using game::Purse;

// A short season: two gifts for everybody, two for whoever has bought it.
class Season : public EventsInGame {
protected:
    Season() { engine::Clock::UseVirtual(1'700'000'000); }
    ~Season() override { engine::Clock::UseMachine(); }

    static BattlePassPart& Begin(const std::string& id = "Fair") {
        engine::Clock::Advance(60);
        SpecialEventItem& fair = Run(id,
                                     "  parts\n"
                                     "    - CurrencyPart currencyType DiceTickets\n"
                                     "    - AdditionalCurrencyTaskLogic currencyType DiceTickets\n"
                                     "    - BattlePassPart maxProgress 20, finalPaidPackInfo 20 3 "
                                     "yes\n"
                                     "      rewards\n"
                                     "        - 10 0\n        - 20 1\n        - 10 2 yes\n"
                                     "    - RewardPart\n"
                                     "      - 10\n        - 1 products/Coins\n"
                                     "      - 20\n        - 10 products/Coins\n"
                                     "      - 11\n        - 100 products/Coins\n"
                                     "      - 21\n        - 1000 products/Coins\n"
                                     "    - BuySeasonIapEventPart iapProductKey season_ticket\n");
        return *fair.GetPart<BattlePassPart>();
    }
    static game::Product Stall() {
        return {1, engine::Assets::Get<game::ProductSource>("products/FlowerStall")};
    }
    static void Win(int stubs) {
        Purse::Instance()->AddCurrency(stubs, SoftCurrencyType::DiceTickets);
    }
    static void StoreConfirms() {
        shop::IapController& store = *shop::IapController::Instance();
        store.OnProductAuthorized(store.FindOfferProduct("season_ticket"), "", "", true);
    }
    // What has come since the last call, once it has flown to its counter.
    int NewCoins(Start& game) {
        for (int popups = 0; popups < 4; ++popups) {
            ui::UIMainController::Instance()->CloseAllOverBaseScreen();
            game.Wait(3);
        }
        const int now = Purse::Instance()->GetCoins();
        return now - std::exchange(coins, now);
    }

private:
    int coins = 0;
};

TEST_F(Season, GivesAtItsEndWhatNobodyHasTaken) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    BattlePassPart& season = Begin();
    NewCoins(game);
    Win(25);
    season.ConvertCurrencyToScore();
    EXPECT_EQ(season.Progress(), 20);
    EXPECT_EQ(season.CountDue(), 2);
    for (int i = 0; i < 2; ++i) {  // a finger presses twice
        season.ReciveReward(season.rewards[0], nullptr);
    }
    season.ReciveReward(season.rewards[2], nullptr);  // it isn't paid for
    EXPECT_EQ(NewCoins(game), 1);
    EventController::Instance()->EndNow(*season.EventItem);
    EXPECT_EQ(NewCoins(game), 10);
}

// The store takes its time. What was paid for is worth one season, this one or the next.
TEST_F(Season, IsBoughtOnceHoweverLateTheStoreConfirms) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    BattlePassPart& first = Begin();
    NewCoins(game);
    Win(15);
    EventController::Instance()->EndNow(*first.EventItem);
    EXPECT_EQ(NewCoins(game), 1);
    StoreConfirms();
    EXPECT_EQ(NewCoins(game), 100);

    BattlePassPart& second = Begin();
    EXPECT_EQ(second.Progress(), 0);
    EXPECT_FALSE(second.IsPurchased());
    EventController::Instance()->EndNow(*second.EventItem);
    game.Wait(2);
    StoreConfirms();  // nothing was left to give

    // For the next one the player never came.
    const std::int64_t now = engine::Clock::Now();
    EventController::Instance()->AddEvent({"Fair", 0, (now + 60) * 1000, (now + 120) * 1000});
    engine::Clock::Advance(200);
    EventController::Instance()->UpdateEvents();
    EXPECT_TRUE(EventController::Instance()->GetByKey("Fair")->Ended());

    BattlePassPart& third = Begin();
    EXPECT_TRUE(third.IsPurchased());
    Win(20);
    EventController::Instance()->EndNow(*third.EventItem);
    EXPECT_EQ(NewCoins(game), 1111);
}

// Whoever has earned a stall and gets the same one from elsewhere before he takes it has its worth.
TEST_F(Season, GivesSomethingElseForWhatThePlayerHasByThen) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    for (const int worth : {10, 310}) {
        BattlePassPart& season = Begin();
        auto& gifts = *season.EventItem->GetPart<RewardPart>();
        gifts.rewards[1].pack.Products().push_back(Stall());
        NewCoins(game);
        Win(20);
        season.ConvertCurrencyToScore();
        if (worth == 10) {
            season.ReciveReward(season.rewards[1], nullptr);
        }
        game.Wait(1);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
        EXPECT_TRUE(game::Present::Of(Stall()).Source() != Stall().Source());
        EventController::Instance()->EndNow(*season.EventItem);
        EXPECT_EQ(NewCoins(game), worth + 1);
    }
}

// Half an hour of Double Helping is worth nothing to whoever has all stubs, nor when the season is
// over. It is taken from a full one, then left in one that isn't.
TEST_F(Season, GivesCoinsForTimeInWhichNothingMoreCounts) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const game::Product helping(1800,
                                engine::Assets::Get<game::ProductSource>("products/DoubleHelping"));
    for (const int stubs : {20, 10}) {
        BattlePassPart& season = Begin("SeasonTicket");
        season.EventItem->GetPart<RewardPart>()->rewards[0].pack.Products().push_back(helping);
        NewCoins(game);
        EXPECT_TRUE(game::Present::IsAsPromised({helping}));
        Win(stubs);
        season.ConvertCurrencyToScore();
        EXPECT_EQ(game::Present::IsAsPromised({helping}), stubs < 20);
        if (stubs == 20) {
            season.ReciveReward(season.rewards[0], nullptr);
            EXPECT_EQ(NewCoins(game), 1 + 60);
        }
        EventController::Instance()->EndNow(*season.EventItem);
        EXPECT_EQ(NewCoins(game), stubs == 20 ? 10 : 1 + 60);
        EXPECT_FALSE(EventController::Instance()->HasEvent("DoubleHelping"));
    }
}

// They lie in the purse until the window counts them, and levels tell of them meanwhile.
TEST_F(Season, TellsOfStubsThatItsWindowHasNotCounted) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    BattlePassPart& season = Begin();
    Win(15);
    EXPECT_EQ(season.Progress(), 0);
    EXPECT_EQ(season.Collected(), 15);
    EXPECT_EQ(season.GetNextGoal(), 20);
    Win(15);
    EXPECT_EQ(season.Collected(), 20);
    season.ConvertCurrencyToScore();
    EXPECT_EQ(season.Collected(), season.Progress());
}

TEST_F(Season, CountsItsGoalsOnce) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const BattlePassPart& season = Begin();
    EXPECT_EQ(season.Goals(), (std::vector{10, 20}));
    struct Case {
        int score, stage, last;
    };
    for (const auto& [score, stage, last] :
         {Case{9, 0, 0}, {10, 1, 10}, {19, 1, 10}, {99, 2, 20}}) {
        EXPECT_EQ(season.GetStage(score), stage);
        EXPECT_EQ(season.GetLastGoal(score), last);
    }
}

}  // namespace events
