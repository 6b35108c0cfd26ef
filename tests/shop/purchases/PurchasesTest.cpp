#include <random>
#include <thread>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBank.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/parts/BuyIapEventPart.h"
#include "game/Boosters.h"
#include "game/purchases/IAPHistory.h"
#include "shop/Bank.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/SpecialOffersController.h"
#include "tests/KilledPlayer.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/PlayedGame.h"
#include "tests/shop/purchases/Buyer.h"
#include "tools/LocalServer.h"

namespace shop {

using Way = tools::LocalStore::Way;

class Purchases : public testing::Test {
protected:
    Buyer Start(const std::string& device = "phone") {
        return Buyer(folder.path / device, server.Address(), folder.path / "accounts.db");
    }

    TemporaryFolder folder;
    tools::LocalServer server{folder.path / "accounts.db",
                              Buyer::ServerOptions(folder.path / "server")};
};

// --- what the server offers

static std::string Offers(const std::vector<std::string>& offers) {
    return R"({"data": {"list": [)" + engine::Join(offers, ",") + "]}}";
}

static std::string Sold(const std::string& key, int coins) {
    return engine::Format(R"("rewards": [{{"id": "Coins", "amount": {1}}}],
                             "productKey": {{"key": "{0}", "android": "{0}", "$android": "1.99"}})",
                          key, coins);
}

static std::string Offer(const std::string& key, int coins) {
    return engine::Format(R"({{"id": "{0}", "type": "$", "location": "Game", "reset": 1, {1}}})",
                          key, Sold(key, coins));
}

static std::string Group(const std::string& key, int each, int onTop) {
    return engine::Format(R"({{"id": "{0}", "type": "group", "location": "Game", "reset": 1,
                               "rewards": [{{"id": "Coins", "amount": {1}}}],
                               "group": [{{{2}}}, {{{3}}}]}})",
                          key, onTop, Sold(key + "_0", each), Sold(key + "_1", each));
}

// --- however the store answers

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
            Buyer::Wait(1);
            if (c.way != Way::Never) {
                EXPECT_TRUE(StepUntil([&] { return buyer.Coins() == before + c.paid; }))
                    << int(c.way);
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
    Buyer::Wait(1);
    EXPECT_EQ(buyer.Coins(), before);
    buyer.WaitUntilSettled();
    EXPECT_EQ(buyer.Coins(), before + 300);
}

TEST_F(Purchases, AForgedOrForeignReceiptBringsNothing) {
    engine::Json order;
    {
        Buyer buyer = Start();
        buyer.OpenStore();
        buyer.Buy();
        Buyer::Wait(1);
        buyer.WaitUntilSettled();
        order = tools::LocalStore::Orders()[0];
    }
    // Somebody else hands in the same order, and one that the store has never seen.
    Buyer thief(folder.path / "thief", server.Address(), folder.path / "thief.db");
    for (const engine::Json& id : {order["id"], engine::Json("local.invented")}) {
        tools::LocalStore::Ask("INSERT INTO store_orders VALUES (?, '', 0, ?, ?, 0)",
                               {id, order["product"], order["signature"]});
    }
    int before = thief.Coins();
    thief.OpenStore();
    // What is bought honestly needn't wait because of them.
    tools::LocalStore::File = folder / "accounts.db";
    thief.Buy();
    EXPECT_TRUE(StepUntil([&] { return thief.Coins() > before; }));
    Buyer::Wait(1);
    EXPECT_EQ(thief.Coins(), before + 300);
}

// A store of one's own can say anything, but not sign it.
TEST_F(Purchases, AnOldReceiptBringsNothingUnderAnotherName) {
    Buyer buyer = Start();
    buyer.OpenStore();
    buyer.Buy();
    Buyer::Wait(1);
    buyer.WaitUntilSettled();
    const int before = buyer.Coins();

    StoreProduct bought = *Store::Current().Find("coins_1");
    const engine::Json order = tools::LocalStore::Orders()[0];
    bought.receipt = tools::LocalStore::ReceiptOf(order);
    StoreProduct again = bought;
    again.transactionID = "another";
    again.receipt += " ";
    StoreProduct dearer = *Store::Current().Find("coins_4");
    dearer.transactionID = "a third";
    dearer.receipt = bought.receipt + "  ";
    auto& listener = dynamic_cast<IStoreListener&>(*buyer.purchases->PaymentSystem);
    listener.ProcessPurchase(again);
    listener.ProcessPurchase(dearer);
    Buyer::Wait(2);
    EXPECT_EQ(buyer.Coins(), before);
}

// Its connection has died, as they do in a tunnel.
TEST_F(Purchases, AServerThatNeverAnswersIsAskedAgain) {
    Buyer buyer = Start();
    buyer.OpenStore();
    const int before = buyer.Coins();
    server.Order(R"({"command": "purchase.verification", "wait": 1000})");
    buyer.Buy();
    EXPECT_TRUE(StepUntil(
        [&] {
            buyer.purchases->PaymentSystem->ValidateNext();
            return buyer.Coins() == before + 300;
        },
        40));
}

TEST_F(Purchases, AnOfferBringsWhatItSaidWhenItWasPaid) {
    auto offer = [](int coins) {
        SpecialOffersController::Instance()->AddOffersByJson(Offers({Offer("starter", coins)}));
    };
    int before;
    {
        Buyer buyer = Start();
        offer(50);
        buyer.OpenStore();
        before = buyer.Coins();
        tools::LocalStore::NextPurchases = {Way::Never};
        buyer.Buy("starter");
        Buyer::Wait(1);
    }
    Buyer again = Start();
    offer(60);
    again.OpenStore();
    again.WaitUntilSettled();
    EXPECT_EQ(again.Coins(), before + 50);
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
    EXPECT_EQ(buyer.purchases->CurrentSourceId(), "default");
    EXPECT_EQ(buyer.purchases->CurrentSourceTypeId(), "default");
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

TEST_F(Purchases, TellWhatTheyBroughtAndWhere) {
    Buyer buyer = Start();
    buyer.OpenStore();
    game::ProductRecorder recorder;
    analytics::AnalyticsController::AddHandler(&recorder);
    buyer.purchases->SetSource({{"Location", 4}, {"Coins", 2}}, "");
    buyer.Buy();
    ASSERT_TRUE(StepUntil([&] { return !recorder.movements.empty(); }));
    const game::DTOProduct& coins = recorder.movements.back();
    EXPECT_EQ(coins.amount, 300);
    EXPECT_EQ(coins.triggerSourceId, "Coins");
    EXPECT_EQ(coins.movement_source_type_id, 5);
    EXPECT_EQ(coins.movement_source_id, "Location");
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
        Buyer::Wait(1);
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
        Buyer::Wait(1);
        auto& running = *events::EventController::Instance();
        running.EndNow(*running.GetByKey("Picnic"));
    }
    Buyer again = Start();
    again.OpenStore();
    again.WaitUntilSettled();
    EXPECT_EQ(again.Coins(), before + 7);
}

// The packs of a group were bought with another save, in which the bonus was given, too.
TEST_F(Purchases, WhatComesOnTopOfAGroupIsOwedWithItsPacks) {
    Buyer buyer = Start();
    SpecialOffersController::Instance()->AddOffersByJson(Offers({Group("two", 10, 100)}));
    buyer.OpenStore();
    const int before = buyer.Coins();
    game::IAPHistory other;
    for (const char* pack : {"two_0", "two_1"}) {
        buyer.purchases->RememberTransaction(
            pack, *buyer.purchases->ProductsStorage.GetItemByProductKey(pack));
    }
    std::swap(other, game::IAPHistory::Saved());
    game::IAPHistory::Saved().TakeOver(other);
    buyer.purchases->GiveOwed();
    EXPECT_EQ(buyer.Coins(), before + 10 + 10 + 100);
}

// --- killed in the middle

static constexpr const char* ServerVariable = "PURCHASES_SERVER";

// What each product brings, in coins: the bank's, an offer that may be gone at the next start, a
// pack in the bank, what an event sells, and boosters, each of which counts as one.
static const std::map<std::string, int> Worth{
    {"coins_1", 300}, {"starter", 50}, {"basket", 20}, {"picnic", 7}, {"hammers", 3}};

// Two packs, and something on top for who buys both.
static constexpr int OnePack = 11;
static constexpr int OnTop = 1000;

static int Owned(const Buyer& buyer) {
    return buyer.Coins() + game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer);
}

// Not a test but the player whom the test below kills. He buys as fast as he can.
TEST(PurchasesKilled, DISABLED_Player) {
    const std::filesystem::path folder = KilledPlayer::Folder();
    Buyer buyer(folder / "phone", std::getenv(ServerVariable), folder / "accounts.db");
    const int round = std::stoi(*engine::Files::Read(folder / "round"));
    const bool goesOn = round >= 0;
    std::vector<std::string> offers;
    for (int i = 0; i <= std::abs(round); ++i) {
        offers.push_back(Group("group" + std::to_string(i), OnePack, OnTop));
    }
    if (goesOn) {
        offers.push_back(Offer("starter", Worth.at("starter")));
        offers.push_back(Offer("basket", Worth.at("basket")));
    }
    SpecialOffersController::Instance()->AddOffersByJson(Offers(offers));
    buyer.OpenStore();
    std::printf("\nbegins\n");
    std::fflush(stdout);
    int bought = 0;
    while (goesOn) {
        int all = Owned(buyer);
        for (const auto& [key, worth] : Worth) {
            buyer.Buy(key);
            all += worth;
        }
        if (bought < 2) {
            buyer.Buy(engine::Format("group{0}_{1}", round, bought));
        }
        ++bought;
        StepUntil([&] { return Owned(buyer) >= all; }, 1);
    }
    buyer.WaitUntilSettled();
    if (Buyer::IsReplaced()) {
        return;  // a kill came between the server's copy of a save and the device's
    }
    buyer.purchases->GiveOwed();  // as each start and each answer of the server does
    std::printf("owned %d\n", Owned(buyer));
}

TEST_F(Purchases, AKillAtAnyInstantLosesNothingAndGivesNothingTwice) {
    constexpr int Rounds = 30;
    const unsigned seed = std::random_device{}();
    SCOPED_TRACE(seed);
    std::mt19937 chance(seed);
    int expected = Owned(Start());
    auto play = [&](int round) {
        engine::Files::Write(folder / "round", std::to_string(round));
        return std::make_unique<KilledPlayer>("PurchasesKilled.DISABLED_Player", folder.path);
    };
    for (int round = 0; round < Rounds; ++round) {
        // The server is restarted, too, slow, or loses its answers.
        std::optional<tools::LocalServer> mortal;
        mortal.emplace(folder.path / "accounts.db", Buyer::ServerOptions(folder.path / "server"));
        setenv(ServerVariable, mortal->Address().c_str(), 1);
        auto player = play(round);
        ASSERT_NE(player->Listen("begins"), -1);
        const char* trouble[] = {R"("lost": true)", R"("wait": 0.1)", R"("status": 503)"};
        mortal->Order(engine::Format(R"({{"command": "purchase.verification", "times": 3, {0}}})",
                                     trouble[chance() % 3]));
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 400'000));
        if (chance() % 4 == 0) {
            mortal.reset();
            std::this_thread::sleep_for(std::chrono::microseconds(chance() % 50'000));
        }
        player->Kill();
    }
    setenv(ServerVariable, server.Address().c_str(), 1);
    int owned = -1;
    for (int starts = 0; owned == -1 && starts < 3; ++starts) {
        owned = play(-Rounds)->Listen("owned");
    }

    std::map<std::string, int> orders;
    tools::LocalStore::File = folder / "accounts.db";
    const engine::Json::Items book = tools::LocalStore::Orders();
    for (const engine::Json& order : book) {
        const std::string key = order["product"].Text();
        expected += Worth.contains(key) ? Worth.at(key) : OnePack;
        ++orders[key];
    }
    for (int round = 0; round < Rounds; ++round) {
        const std::string group = "group" + std::to_string(round);
        expected += orders.contains(group + "_0") && orders.contains(group + "_1") ? OnTop : 0;
    }
    EXPECT_GT(book.size(), Rounds);  // far more, unless the machine is busy
    EXPECT_EQ(owned, expected);
}

}  // namespace shop
