#include "game/Boosters.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/products/ProductsPackStorage.h"
#include "game/products/RewardsList.h"
#include "game/products/UnlimitedLivesReward.h"
#include "tests/game/PlayedGame.h"

namespace game {

class RewardsTest : public PlayedGame {};

TEST_F(RewardsTest, EachTypeGivesItsReward) {
    struct Case {
        RewardType type;
        std::string view;
        int hearts, coins, hammers;
    };
    for (const Case& c :
         std::initializer_list<Case>{{RewardType::Coins, "coins", 1, 2, 0},
                                     {RewardType::Lives, "coins", 1, 2, 0},
                                     {RewardType::BoosterHammer, "hammer", 1, 0, 2},
                                     {RewardType::LivesRefill, "lives_refill", 5, 0, 0},
                                     {RewardType::OneLiveRefill, "oneliverefill", 3, 0, 0},
                                     {RewardType::UnlimitedLives, "unlimitedlives", 5, 0, 0},
                                     {RewardType::Cutscene, "", 1, 0, 0}}) {
        Progress().Hearts = 1;
        int coins = Purse::Instance()->GetCoins();
        int hammers = Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer);
        auto reward = BaseReward::CreateRewardByType(c.type, 2);
        reward->ReceiveReward();
        EXPECT_EQ(reward->GetUIPrefabName(), c.view);
        EXPECT_EQ(Lives::Instance()->GetHearts(), c.hearts) << c.view;
        EXPECT_EQ(Purse::Instance()->GetCoins() - coins, c.coins) << c.view;
        EXPECT_EQ(Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer) - hammers,
                  c.hammers);
    }
}

TEST_F(RewardsTest, ARandomNumberOfCoinsCanBeBothEnds) {
    auto reward = BaseReward::CreateRewardByType(RewardType::RandomCoins, 0);
    reward->ReadAdditionalParamsFromXml({"reward", {{"mincoins", "10"}, {"maxcoins", "12"}}});
    std::set<int> given;
    for (int i = 0; i < 100; ++i) {
        int before = Purse::Instance()->GetCoins();
        reward->ReceiveReward();
        given.insert(Purse::Instance()->GetCoins() - before);
    }
    EXPECT_THAT(given, testing::ElementsAre(10, 11, 12));
}

TEST_F(RewardsTest, AnOffersCoinsAreKnownFromTheRest) {
    auto* pack = Game().ProductPackStorage()->GetPack<ProductsPack>("MissingFor7DaysGifts");
    EXPECT_EQ(RewardsList::GetCoinsReward(*pack), &pack->Products()[0]);
    EXPECT_THAT(RewardsList::GetNotCoinsReward(*pack), testing::ElementsAre(&pack->Products()[1]));
    EXPECT_EQ(RewardsList::GetCurrencyReward(*pack, core::SoftCurrencyType::Stars), nullptr);
}

TEST_F(RewardsTest, TimesAreToldInHoursAndMinutes) {
    engine::Content::AddBundle(engine::Content::DefaultRoot() / "shared");
    core::Language::Init(std::make_unique<core::LanguageLoader>());
    core::Language::SwitchLanguage("EN");
    for (auto [seconds, text] : std::initializer_list<std::pair<int, std::string>>{
             {-1, ""}, {59, "0m"}, {120, "2m"}, {3600, "1h"}, {5400, "1h 30m"}, {90000, "25h"}}) {
        EXPECT_EQ(UnlimitedLivesReward::GetLeftTime(seconds), text);
    }
    EXPECT_EQ(GameController::GetFormatTime(5), "0m 5s");
    EXPECT_EQ(GameController::GetFormatTime(90000), "1d 1h");
}

}  // namespace game
