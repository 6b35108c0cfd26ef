#include <random>
#include <thread>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBank.h"
#include "engine/base/Clock.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/BuyIapEventPart.h"
#include "game/purchases/IAPHistory.h"
#include "shop/Bank.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "tests/KilledPlayer.h"
#include "tests/TemporaryFolder.h"
#include "tests/shop/purchases/Buyer.h"
#include "tools/LocalServer.h"

namespace shop {

using Way = tools::LocalStore::Way;

class Purchases : public testing::Test {
protected:
    Buyer Start(const std::string& device = "phone") {
        return Buyer(folder.path / device, server.Address(), folder.path / "store.json");
    }

    static std::vector<std::string> Options(const std::filesystem::path& folder) {
        engine::Files::Write(folder / "shared/DeploymentSettings.asset",
                             "DeploymentSettings\n  serverKey key\n");
        return {"--test", "--content", folder};
    }

    TemporaryFolder folder;
    tools::LocalServer server{folder.path / "accounts.json", Options(folder.path / "server")};
};

TEST_F(Purchases, WhatIsPaidForComesOnceHoweverTheStoreAnswers) {
    struct Case {
        Way way;
        int paid;
    };
    for (const Case& c : std::initializer_list<Case>{{Way::Works, 300},
                                                     {Way::Cancels, 0},
                                                     {Way::Fails, 0},
                                                     {Way::Twice, 300},
                                                     {Way::Never, 300}}) {
        int before;
        {
            Buyer buyer = Start();
            buyer.OpenStore();
            before = buyer.Coins();
            tools::LocalStore::NextPurchases = {c.way};
            buyer.Buy();
            StepUntil([] { return false; }, 1);
            if (c.way != Way::Never) {
                EXPECT_EQ(buyer.Coins(), before + c.paid) << int(c.way);
            }
        }
        Buyer again = Start();
        again.OpenStore();
        again.WaitUntilSettled();
        EXPECT_EQ(again.Coins(), before + c.paid) << int(c.way);
    }
    Buyer buyer = Start();
    EXPECT_EQ(game::IAPHistory::Saved().GetProductPurchasesCount("coins_1"), 3);
    EXPECT_FLOAT_EQ(game::IAPHistory::Saved().TotalMoneySpent, 3 * 0.99f);
}

TEST_F(Purchases, TheServersSilenceOnlyMakesItLate) {
    Buyer buyer = Start();
    buyer.OpenStore();
    int before = buyer.Coins();
    server.Order(R"({"command": "purchase.verification", "status": 503, "times": 3})");
    buyer.Buy();
    StepUntil([] { return false; }, 1);
    EXPECT_EQ(buyer.Coins(), before);
    buyer.WaitUntilSettled();
    EXPECT_EQ(buyer.Coins(), before + 300);
}

TEST_F(Purchases, AForgedOrForeignReceiptBringsNothing) {
    std::string book;
    {
        Buyer buyer = Start();
        buyer.OpenStore();
        buyer.Buy();
        StepUntil([] { return false; }, 1);
        buyer.WaitUntilSettled();
        book = *engine::Files::Read(folder / "store.json");
    }
    // Somebody else hands in the same order, and one that the store has never seen.
    auto orders = *engine::Json::Parse(book);
    engine::Json foreign = orders[0];
    foreign.Set("confirmed", false);
    engine::Json forged = foreign;
    forged.Set("id", "local.invented");
    engine::Files::Write(folder / "thief.json", engine::Json::List({foreign, forged}).Write());
    Buyer thief(folder.path / "thief", server.Address(), folder.path / "thief.json");
    int before = thief.Coins();
    thief.OpenStore();
    // What is bought honestly needn't wait because of them.
    tools::LocalStore::File = folder / "store.json";
    thief.Buy();
    StepUntil([] { return false; }, 1);
    EXPECT_EQ(thief.Coins(), before + 300);
}

// --- what statistics hear of the bank

struct BankRecorder : engine::Referable, analytics::IBankHandler {
    std::vector<analytics::DTOBankOpen> opened;
    std::vector<analytics::DTOBankPurchase> bought;

    void BankOpen(const analytics::DTOBankOpen& report) override { opened.push_back(report); }
    void BankPurchase(const analytics::DTOBankPurchase& report) override {
        bought.push_back(report);
    }
};

TEST_F(Purchases, TellWhereTheirBuyerCameFrom) {
    Buyer buyer = Start();
    buyer.OpenStore();
    BankRecorder recorder;
    analytics::AnalyticsController::AddHandler(&recorder);
    for (const char* item : {"", "Hammer"}) {
        buyer.purchases->SetSource({{"Match3", 1}, {"OutOfMoves", 3}}, item);
        BankReports::Open({"coins_1"});
    }
    EXPECT_EQ(recorder.opened[0].triggerSourceId, "Match3");
    EXPECT_EQ(recorder.opened[0].triggerId, "OutOfMoves");
    EXPECT_EQ(recorder.opened[0].offersShowed, std::vector<std::string>{"coins_1"});
    EXPECT_EQ(recorder.opened[0].timeToEnd, -1);
    EXPECT_EQ(recorder.opened[1].triggerId, "Hammer");

    IAPProduct& coins = *buyer.purchases->ProductsStorage.GetItemByProductKey("coins_1");
    BankReports::Purchase(coins, TXN_RESULT::Refused, "coins_1", false);
    EXPECT_EQ(recorder.bought[0].result, "Refused");
    EXPECT_FLOAT_EQ(recorder.bought[0].price, 0.99f);
}

// --- what an event sells

static events::BuyIapEventPart& Picnic() {
    auto& running = *events::EventController::Instance();
    running.StartLocally("Picnic", 1000, 0);
    return *dynamic_cast<events::CompositeEventItem*>(running.GetByKey("Picnic"))
                ->GetPart<events::BuyIapEventPart>();
}

TEST_F(Purchases, AnEventSellsSomethingEachTimeThatItRuns) {
    Buyer buyer = Start();
    buyer.OpenStore();
    int before = buyer.Coins();
    std::vector<TXN_RESULT> results;
    auto buy = [&] {
        events::BuyIapEventPart& picnic = Picnic();
        picnic.OnBuyIap.Add(
            &picnic, [&results](IAPProduct*, TXN_RESULT result) { results.push_back(result); });
        picnic.BuyIapProduct();
        StepUntil([] { return false; }, 1);
        picnic.OnBuyIap.RemoveAll(&picnic);
        return picnic.IsSoldOut();
    };
    tools::LocalStore::NextPurchases = {Way::Cancels};
    EXPECT_FALSE(buy());
    EXPECT_TRUE(buy());
    EXPECT_EQ(results,
              (std::vector{TXN_RESULT::Canceled, TXN_RESULT::Pending, TXN_RESULT::Authorized}));
    EXPECT_EQ(buyer.Coins(), before + 7);

    auto& running = *events::EventController::Instance();
    running.EndNow(*running.GetByKey("Picnic"));
    engine::Clock::UseVirtual(engine::Clock::ExactNow() + 60);
    EXPECT_FALSE(Picnic().IsSoldOut());
}

TEST_F(Purchases, WhatAnEventSoldComesAlsoWhenItIsOver) {
    int before;
    {
        Buyer buyer = Start();
        buyer.OpenStore();
        before = buyer.Coins();
        tools::LocalStore::NextPurchases = {Way::Never};
        Picnic().BuyIapProduct();
        StepUntil([] { return false; }, 1);
        auto& running = *events::EventController::Instance();
        running.EndNow(*running.GetByKey("Picnic"));
    }
    Buyer again = Start();
    again.OpenStore();
    again.WaitUntilSettled();
    EXPECT_EQ(again.Coins(), before + 7);
}

// --- killed in the middle

static constexpr const char* ServerVariable = "PURCHASES_SERVER";

// What each product brings: coins of the bank, an offer that may be gone at the next start, and
// what an event sells.
static const std::map<std::string, int> Worth{{"coins_1", 300}, {"starter", 50}, {"picnic", 7}};

static void MakeOffer() {
    SpecialOffersController::Instance()->AddOffersByJson(R"({"data": {"list": [
        {"id": "s1", "type": "$", "location": "Game", "reset": 1,
         "rewards": [{"id": "Coins", "amount": 50}],
         "productKey": {"key": "starter", "android": "starter", "$android": "1.99"}}]}})");
}

// Not a test but the player whom the test below kills. He buys as fast as he can.
TEST(PurchasesKilled, DISABLED_Player) {
    const std::filesystem::path folder = KilledPlayer::Folder();
    Buyer buyer(folder / "phone", std::getenv(ServerVariable), folder / "store.json");
    const bool goesOn = !std::filesystem::exists(folder / "enough");
    if (goesOn) {
        MakeOffer();
    }
    buyer.OpenStore();
    std::printf("\nbegins\n");
    std::fflush(stdout);
    while (goesOn) {
        int all = buyer.Coins();
        for (const auto& [key, coins] : Worth) {
            buyer.Buy(key);
            all += coins;
        }
        StepUntil([&] { return buyer.Coins() >= all; }, 1);
    }
    buyer.WaitUntilSettled();
    std::printf("coins %d\n", buyer.Coins());
}

TEST_F(Purchases, AKillAtAnyInstantLosesNothingAndGivesNothingTwice) {
    setenv(ServerVariable, server.Address().c_str(), 1);
    server.Order(R"({"command": "state.save", "status": 503, "times": 1000000})");
    int expected = Start().Coins();
    std::mt19937 chance(std::random_device{}());
    for (int round = 0; round < 40; ++round) {
        KilledPlayer player("PurchasesKilled.DISABLED_Player", folder.path);
        ASSERT_NE(player.Listen("begins"), -1);
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 400'000));
        player.Kill();
    }
    engine::Files::Write(folder / "enough", "");
    KilledPlayer player("PurchasesKilled.DISABLED_Player", folder.path);
    int coins = player.Listen("coins");
    auto orders = *engine::Json::Parse(*engine::Files::Read(folder / "store.json"));
    for (const engine::Json& order : orders.GetItems()) {
        expected += Worth.at(order["product"].Text());
    }
    EXPECT_GT(orders.GetItems().size(), 100);
    EXPECT_EQ(coins, expected);
}

}  // namespace shop
