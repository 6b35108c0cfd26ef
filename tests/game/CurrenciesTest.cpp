#include <stdexcept>

#include "tests/game/PlayedGame.h"

namespace game {

using core::BoosterType;
using testing::ElementsAre;

class CurrenciesTest : public PlayedGame {
protected:
    CurrenciesTest() {
        Game().OnCurrencyChanged.Add(&recorder, [&](core::SoftCurrencyType, const auto& change) {
            told.push_back({change.Old, change.New});
        });
        Game().SetCurrency(300, core::SoftCurrencyType::Coins);
        told.clear();
    }
    int CoinsAfterKill() {
        session->world.Step();
        StartAgain(Saved::No);
        return Game().GetCoins();
    }

    std::vector<std::pair<int, int>> told;
};

TEST_F(CurrenciesTest, ArentSpentBeyondTheBalance) {
    EXPECT_FALSE(Game().TrySpendCoins(301));
    EXPECT_FALSE(Game().TrySpendCoins(-1));
    EXPECT_FALSE(Game().TrySubstractCurrency(301, core::SoftCurrencyType::Coins));
    EXPECT_THROW(Game().TrySubstractCurrency(-1, core::SoftCurrencyType::Coins),
                 std::invalid_argument);
    EXPECT_THROW(Game().AddCurrency(-1, core::SoftCurrencyType::Coins), std::invalid_argument);
    EXPECT_TRUE(told.empty());
    EXPECT_TRUE(Game().TrySpendCoins(300));
    EXPECT_THAT(told, ElementsAre(std::pair(300, 0)));
    EXPECT_EQ(Progress().devToDev.coinsSpent, 300);
    EXPECT_EQ(CoinsAfterKill(), 0);
}

TEST_F(CurrenciesTest, AreSetInOneChange) {
    Game().SetCurrency(500, core::SoftCurrencyType::Coins);
    Game().SetCurrency(-5, core::SoftCurrencyType::Coins);
    EXPECT_THAT(told, ElementsAre(std::pair(300, 500), std::pair(500, 0)));
    Game().SubstractCurrency(7, core::SoftCurrencyType::Coins);
    Game().SetZeroCurrency(core::SoftCurrencyType::Coins);
    EXPECT_EQ(Game().GetCoins(), 0);
}

TEST_F(CurrenciesTest, BoostersCostOnePriceAndAreThereWhenTheGameIsKilled) {
    EXPECT_TRUE(Game().TryBuy3Boosters(BoosterType::Hammer, 3));
    EXPECT_FALSE(Game().TryBuy3Boosters(BoosterType::Hammer, 3));
    EXPECT_THAT(recorder.Texts(), ElementsAre("Coins 240 of 60", "BoosterHammer 3 of 3"));
    EXPECT_EQ(CoinsAfterKill(), 60);
    EXPECT_EQ(Game().GetBoosterCount(BoosterType::Hammer), 3);
}

TEST_F(CurrenciesTest, TheCoinsForAFirstLoginAreGivenOnce) {
    EXPECT_TRUE(Game().TryAddRewardFBCoins(50));
    EXPECT_FALSE(Game().TryAddRewardFBCoins(50));
    EXPECT_EQ(CoinsAfterKill(), 350);
    EXPECT_FALSE(Game().TryAddRewardFBCoins(50));
}

TEST_F(CurrenciesTest, ABoosterThatIsFreeForATimeIsntUsedUp) {
    Game().UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_TRUE(recorder.movements.empty());
    Game().SelectBooster(BoosterType::Hammer);
    EXPECT_FALSE(Game().IsBoosterSelected(BoosterType::Hammer));
    Game().ActivateUnlimBooster(BoosterType::Hammer, 60);
    EXPECT_TRUE(Game().IsBoosterSelected(BoosterType::Hammer));
    Game().AddBooster(BoosterType::Hammer, 1);
    Game().UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_EQ(Game().GetBoosterCount(BoosterType::Hammer), 1);
    Wait(61);
    Game().UseBooster(BoosterType::Hammer, nullptr);
    EXPECT_THAT(recorder.Texts(), ElementsAre("BoosterHammer 1 of 0"));
}

}  // namespace game
