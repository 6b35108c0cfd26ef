#include <random>
#include <thread>

#include "game/purchases/IAPHistory.h"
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
    for (int i = 0; i < 5; ++i) {
        thief.purchases->PaymentSystem->ValidateNext();
        StepUntil([] { return false; }, 1);
    }
    EXPECT_EQ(thief.Coins(), before);
}

// --- killed in the middle

static constexpr const char* ServerVariable = "PURCHASES_SERVER";

// Not a test but the player whom the test below kills. He buys as fast as he can.
TEST(PurchasesKilled, DISABLED_Player) {
    const std::filesystem::path folder = KilledPlayer::Folder();
    Buyer buyer(folder / "phone", std::getenv(ServerVariable), folder / "store.json");
    buyer.OpenStore();
    std::printf("\nbegins\n");
    std::fflush(stdout);
    while (!std::filesystem::exists(folder / "enough")) {
        int before = buyer.Coins();
        buyer.Buy();
        StepUntil([&] { return buyer.Coins() != before; }, 1);
    }
    buyer.WaitUntilSettled();
    std::printf("coins %d\n", buyer.Coins());
}

TEST_F(Purchases, AKillAtAnyInstantLosesNothingAndGivesNothingTwice) {
    setenv(ServerVariable, server.Address().c_str(), 1);
    server.Order(R"({"command": "state.save", "status": 503, "times": 1000000})");
    int before = Start().Coins();
    std::mt19937 chance(std::random_device{}());
    for (int round = 0; round < 40; ++round) {
        KilledPlayer player("PurchasesKilled.DISABLED_Player", folder.path);
        ASSERT_NE(player.Listen("begins"), -1);
        std::this_thread::sleep_for(std::chrono::microseconds(chance() % 100'000));
        player.Kill();
    }
    engine::Files::Write(folder / "enough", "");
    KilledPlayer player("PurchasesKilled.DISABLED_Player", folder.path);
    int coins = player.Listen("coins");
    auto orders = *engine::Json::Parse(*engine::Files::Read(folder / "store.json"));
    const int bought = static_cast<int>(orders.GetItems().size());
    EXPECT_GT(bought, 40);
    EXPECT_EQ(coins, before + 300 * bought);
}

}  // namespace shop
