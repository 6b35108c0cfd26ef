#include <stdexcept>

#include "game/Boosters.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "match3/levels/BoosterUse.h"
#include "tests/game/PlayedGame.h"

namespace game {

using core::BoosterType;
using testing::ElementsAre;

class CurrenciesTest : public PlayedGame {
protected:
    CurrenciesTest() {
        Purse::Instance()->OnCurrencyChanged.Add(&recorder,
                                                 [&](core::SoftCurrencyType, const auto& change) {
                                                     told.push_back({change.Old, change.New});
                                                 });
        Purse::Instance()->SetCurrency(300, core::SoftCurrencyType::Coins);
        told.clear();
    }
    int CoinsAfterKill() {
        session->world.Step();
        StartAgain(Saved::No);
        return Purse::Instance()->GetCoins();
    }

    std::vector<std::pair<int, int>> told;
};

TEST_F(CurrenciesTest, ArentSpentBeyondTheBalance) {
    EXPECT_FALSE(Purse::Instance()->TrySpendCoins(301));
    EXPECT_FALSE(Purse::Instance()->TrySpendCoins(-1));
    EXPECT_FALSE(Purse::Instance()->TrySubstractCurrency(301, core::SoftCurrencyType::Coins));
    EXPECT_THROW(Purse::Instance()->TrySubstractCurrency(-1, core::SoftCurrencyType::Coins),
                 std::invalid_argument);
    EXPECT_THROW(Purse::Instance()->AddCurrency(-1, core::SoftCurrencyType::Coins),
                 std::invalid_argument);
    EXPECT_TRUE(told.empty());
    EXPECT_TRUE(Purse::Instance()->TrySpendCoins(300));
    EXPECT_THAT(told, ElementsAre(std::pair(300, 0)));
    EXPECT_EQ(Progress().devToDev.coinsSpent, 300);
    EXPECT_EQ(CoinsAfterKill(), 0);
}

TEST_F(CurrenciesTest, AreSetInOneChange) {
    Purse::Instance()->SetCurrency(500, core::SoftCurrencyType::Coins);
    Purse::Instance()->SetCurrency(-5, core::SoftCurrencyType::Coins);
    EXPECT_THAT(told, ElementsAre(std::pair(300, 500), std::pair(500, 0)));
    Purse::Instance()->SubstractCurrency(7, core::SoftCurrencyType::Coins);
    Purse::Instance()->SetZeroCurrency(core::SoftCurrencyType::Coins);
    EXPECT_EQ(Purse::Instance()->GetCoins(), 0);
}

TEST_F(CurrenciesTest, BoostersCostOnePriceAndAreThereWhenTheGameIsKilled) {
    EXPECT_TRUE(match3::TryBuy3Boosters(BoosterType::Hammer, 3));
    EXPECT_FALSE(match3::TryBuy3Boosters(BoosterType::Hammer, 3));
    EXPECT_THAT(recorder.Texts(), ElementsAre("Coins 240 of 60", "BoosterHammer 3 of 3"));
    EXPECT_EQ(CoinsAfterKill(), 60);
    EXPECT_EQ(Boosters::Instance()->GetBoosterCount(BoosterType::Hammer), 3);
}

TEST_F(CurrenciesTest, TheCoinsForAFirstLoginAreGivenOnce) {
    EXPECT_TRUE(Purse::Instance()->TryAddRewardFBCoins(50));
    EXPECT_FALSE(Purse::Instance()->TryAddRewardFBCoins(50));
    EXPECT_EQ(CoinsAfterKill(), 350);
    EXPECT_FALSE(Purse::Instance()->TryAddRewardFBCoins(50));
}

TEST_F(CurrenciesTest, ABoosterThatIsFreeForATimeIsntUsedUp) {
    match3::UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_TRUE(recorder.movements.empty());
    Boosters::Instance()->SelectBooster(BoosterType::Hammer);
    EXPECT_FALSE(Boosters::Instance()->IsBoosterSelected(BoosterType::Hammer));
    Boosters::Instance()->ActivateUnlimBooster(BoosterType::Hammer, 60);
    EXPECT_TRUE(Boosters::Instance()->IsBoosterSelected(BoosterType::Hammer));
    Boosters::Instance()->AddBooster(BoosterType::Hammer, 1);
    match3::UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_EQ(Boosters::Instance()->GetBoosterCount(BoosterType::Hammer), 1);
    Wait(61);
    match3::UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_THAT(recorder.Texts(), ElementsAre("BoosterHammer 1 of 0"));
}

}  // namespace game
