/*
 * Compares the notes that the kits leave with the events the game reports. Each test runs a whole
 * game in the park against a local server, sends events through AnalyticsController and reads what
 * each kit has noted since the last look. News remembers per kit how far it has read, so a test
 * first calls it and drops the result to pass over the notes from starting up.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOBank.h"
#include "analytics/DTOBuyIap.h"
#include "analytics/DTOLevel.h"
#include "engine/base/Format.h"
#include "game/save/SavePart.h"
#include "game/save/TrackerData.h"
#include "mainscreen/UIRateUsPopup.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "shop/purchases/IapController.h"
#include "tests/flow/WholeGame.h"
#include "tools/social/KitNotes.h"

namespace statistics {

using analytics::AnalyticsController;
using tools::KitNotes;

// What the kits of other companies hear of a player in the park.
class Kits : public flow::WholeGame {
protected:
    Kits() {
        // The server comes first, because a Start without one points the game at an address where
        // nobody answers.
        StartServer();
        start.emplace(*this, "phone");
        EXPECT_TRUE(start->ReachesThePark());
    }

    // Since it was last asked.
    std::string News(const std::string& kit) {
        const std::string all = KitNotes::Read(kit);
        // A kit not asked about before starts at 0, so its first news is everything. If 30
        // characters were read and there are now 47, the old 30 come back from the exchange and
        // the last 17 are returned. This relies on notes that only grow.
        const std::size_t known = std::exchange(read[kit], all.size());
        return all.substr(known);
    }

    // A reference into the saved data, so tests can set the counters that the next event is judged
    // by.
    static game::STracker& Player() { return game::Saved<game::TrackerData>().adjustStats; }

    // What is written down of it is there with the next step.
    template <class... Values>
    void Report(const Values&... values) {
        AnalyticsController::Call(values...);
        start->Wait(1);
    }

    // Belongs to the derived class, so the game is taken down before the server and the folder of
    // the base class.
    std::optional<Start> start;
    std::map<std::string, std::size_t> read;
};

TEST_F(Kits, KnowWhosePhoneItIs) {
    const sdk::AccountPtr account = sdk::KorvaneIdTracker::CurrentAccount();
    ASSERT_TRUE(account);
    EXPECT_EQ(News("attribution"),
              engine::Format("initialize velmora com.korvane.velmora\nstart\nuser {0},{1}\n",
                             account->Id(), account->InternalUserId()));
    // Drops the traffic kit's notes from the start, so that only the change of user is compared
    // below.
    News("traffic");
    auto another = std::make_shared<sdk::InternalAccount>();
    another->id = 42;
    another->internalUserId = 7;
    sdk::KorvaneIdTracker::UpdateUserId(std::make_shared<sdk::Account>(another, false));
    EXPECT_EQ(News("attribution"), "user 42,7\n");
    EXPECT_EQ(News("traffic"), "user 42\n");
    AnalyticsController::Call(&analytics::IEnterHandler::SetUserID, "42");
    EXPECT_EQ(News("engine"), "userid 42\n");
}

TEST_F(Kits, HearOfStepsOnce) {
    News("attribution");
    News("facebook");
    // The second day counts as the first return, hence "day_1". Login is reported twice and noted
    // once.
    Player().days = 2;
    for (int start = 0; start < 2; ++start) {
        Report(&analytics::IEnterHandler::Login);
    }
    EXPECT_EQ(News("attribution"), "day_1\n");
    EXPECT_EQ(News("facebook"), "BackTheNextDay {}\n");

    match3::Match3AnalyiticsController::CreateInstance(true).trackData.levelId = 20;
    // A lost try and two wins of level 20 leave a single note with each kit.
    for (const bool isWon : {false, true, true}) {
        Report(&analytics::ILevelHandler::LevelComplete, analytics::DTOLevel{.completed = isWon});
    }
    EXPECT_EQ(News("attribution"), "level_20\n");
    EXPECT_EQ(News("facebook"), "Level20 {}\n");

    // Opened by itself and then by the player, the bank is still noted once.
    for (const char* how : {"auto_open", "intended_open"}) {
        analytics::DTOBankOpen bank;
        bank.isAuto = how;
        Report(&analytics::IBankHandler::BankOpen, bank);
    }
    Report(&analytics::ISessionHandler::SessionTime, 90);
    EXPECT_EQ(News("attribution"), "bank\nsession Duration=90\n");
}

TEST_F(Kits, HearWhoWasAskedForARatingAndGaveOne) {
    News("engine");
    // Takes the button as a pointer to a member, so both answers go through the same opening. The
    // game runs on before and after the press, and only what is new since the last answer is
    // returned.
    auto answer = [this](void (mainscreen::UIRateUsPopup::*press)()) {
        auto& popup = *ui::Window<mainscreen::UIRateUsPopup>();
        popup.SetScreenSource(analytics::AnalyticsWords::RATE_US_SCREEN_SOURCE, true, 5);
        popup.OpenWindow();
        start->Wait(1);
        (popup.*press)();
        start->Wait(1);
        return News("engine");
    };
    EXPECT_EQ(answer(&mainscreen::UIRateUsPopup::CancelRatePopup), "");
    EXPECT_EQ(answer(&mainscreen::UIRateUsPopup::RateUsAction), "RateUsPositive\n");
}

TEST_F(Kits, HearWhatWasPaid) {
    News("attribution");
    News("facebook");
    News("traffic");
    // Set before the transactions, so that the paid one is noted as the third purchase.
    Player().purchases = 3;
    const shop::IAPProduct* coins =
        shop::IapController::Instance()->ProductsStorage.GetBankProducts().at(0);
    // The refused transaction comes first and must leave nothing: each kit's expected text holds
    // one payment only. The kits name the same product differently, "coins_1" by its key and
    // "velmora.coins.1" in the traffic notes.
    for (const auto result : {shop::TXN_RESULT::Refused, shop::TXN_RESULT::Authorized}) {
        AnalyticsController::Call(&analytics::IIAPHandler::ResultTransaction,
                                  {.iapProduct = coins, .sourceId = "shop"}, result, coins->Key,
                                  "order-7", true);
    }
    EXPECT_EQ(News("attribution"),
              "third_purchase\n"
              "purchase coins_1 from \"shop\" for 0.99 USD, order order-7, 300 coins\n");
    EXPECT_EQ(News("facebook"),
              "ThirdPurchase {}\npurchase for 0.99 USD {\"fb_content_id\":\"coins_1\"}\n");
    EXPECT_EQ(News("traffic"), "purchase velmora.coins.1 for 0.99 USD\n");
}

}  // namespace statistics
