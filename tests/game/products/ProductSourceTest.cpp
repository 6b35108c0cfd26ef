#include "game/Purse.h"
#include "game/products/BoosterSource.h"
#include "game/products/CurrencySource.h"
#include "game/products/HiddenCurrencySource.h"
#include "game/products/InfinityBoosterSource.h"
#include "game/products/InfinityLivesSource.h"
#include "game/products/LivesSource.h"
#include "game/products/PendingGrant.h"
#include "game/products/Present.h"
#include "game/products/SingleSource.h"
#include "game/products/WeightedProduct.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"
#include "match3/board/FieldAssistant.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "tests/game/PlayedGame.h"

namespace game {

using analytics::AnalyticsConstants;
using match3::SessionAssistant;

class ProductSourceTest : public PlayedGame {
protected:
    static ProductSource* Source(const std::string& name) {
        return engine::Assets::Get<ProductSource>("products/" + name);
    }

    // Of which a player has a number. All else is had once, or used up at once.
    static bool IsCounted(const ProductSource* source) {
        return IsOneOf<CurrencySource, HiddenCurrencySource, BoosterSource, InfinityBoosterSource,
                       LivesSource, InfinityLivesSource>(source);
    }

private:
    template <class... Kinds>
    static bool IsOneOf(const ProductSource* source) {
        return (dynamic_cast<const Kinds*>(source) || ...);
    }
};

TEST_F(ProductSourceTest, AllThatShipGiveWhatTheySayOnceAndReportIt) {
    Progress().Hearts = 1;
    for (const std::string& name : engine::Assets::List("settings")) {
        if (!name.starts_with("products/")) {
            continue;
        }
        auto* source = engine::Assets::Get<ProductSource>(name);
        const auto* single = dynamic_cast<const SingleSource*>(source);
        EXPECT_TRUE(!single || single->Instead().Source()) << name;
        Product product(2, source);
        int before = std::max(source->GetProductBalance(), 0);
        product.Use();
        product.Track(AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
        int after = source->GetProductBalance();
        // Some count only while their event runs.
        EXPECT_EQ(after - before, IsCounted(source) && source->CanBeDone() ? 2 : 0) << name;
        ASSERT_EQ(recorder.movements.size(), 1);
        EXPECT_EQ(recorder.movements[0].productName, source->ProductName());
        EXPECT_EQ(recorder.movements[0].product_balance, after);
        EXPECT_TRUE(recorder.movements[0].isReward);
        recorder.movements.clear();
    }
}

TEST_F(ProductSourceTest, WhatIsHadOnceSaysWhatComesInItsPlace) {
    const std::vector<Product> promised = {{1, Source("AvatarDuck")}, {40, Source("Coins")}};
    auto told = [&] {
        std::string all;
        for (const Product& product : Present::Of(promised)) {
            all += product.Source()->ProductName() + " " + std::to_string(product.Count()) + " ";
        }
        return all;
    };
    EXPECT_EQ(told(), "AvatarDuck 1 Coins 40 ");
    // It is still shown when the next present asks for it.
    const int coins = Purse::Instance()->GetCoins();
    auto first = PendingGrant::Add(promised[0], AnalyticsConstants::GS_PRODUCT_ACTION_SEND);
    EXPECT_EQ(told(), "Coins 100 ");
    auto second = PendingGrant::Add(promised[0], AnalyticsConstants::GS_PRODUCT_ACTION_SEND);
    first->Settle();
    second->Settle();
    second->Settle();
    EXPECT_EQ(game::Saved<CustomData>().s, std::vector<std::string>{"avatar_duck"});
    EXPECT_EQ(Purse::Instance()->GetCoins(), coins + 60);
}

TEST_F(ProductSourceTest, WhatIsBoughtIsReportedWithItsPrice) {
    Product product(5, Source("Moves"));
    product.Track(AnalyticsConstants::GS_PRODUCT_ACTION_BUY, 90);
    product.Track(AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD, "after_loss");
    EXPECT_EQ(recorder.movements[0].priceCoins, 90);
    EXPECT_FALSE(recorder.movements[0].isReward);
    EXPECT_EQ(recorder.movements[1].ads_placement, "after_loss");
}

TEST_F(ProductSourceTest, PointsForATeamThatDoesntPlayAreNoGift) {
    Write("products/TeamPoints", "TournamentScoreSource\n  eventID TheGoldenLadle\n");
    Product points(5, Source("TeamPoints"));
    points.Use();
    points.Track(AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
    EXPECT_TRUE(recorder.movements.empty());
}

TEST_F(ProductSourceTest, ACurrencyThatThePlayerHadntBeginsWithTheGift) {
    Write("products/Snow", "HiddenCurrencySource\n  m_CurrencyType NewYear2017\n");
    EXPECT_FALSE(Purse::Instance()->HasCurrency(core::SoftCurrencyType::NewYear2017));
    Product(3, Source("Snow")).Use();
    Product(3, Source("Snow")).Use();
    EXPECT_EQ(Purse::Instance()->GetCurrency(core::SoftCurrencyType::NewYear2017), 6);
    StartAgain(Saved::Yes);
    Product(3, Source("Snow")).Use();
    EXPECT_EQ(Purse::Instance()->GetCurrency(core::SoftCurrencyType::NewYear2017), 9);
}

TEST_F(ProductSourceTest, LivesSayWhenThereIsNoRoom) {
    Product lives(1, Source("Lives"));
    EXPECT_FALSE(lives.CanBeUsed());
    EXPECT_FALSE(lives.IsVoid());  // there may be room when they come
    lives.TellWhyNot();
    Progress().Hearts = 4;
    EXPECT_TRUE(lives.CanBeUsed());
}

// --- those for levels

class LevelProductsTest : public testing::Test {
protected:
    LevelProductsTest() {
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
        match3::FieldAssistant::CreateField(level);
        SessionAssistant::Main().StartSession();
        world.Steps(120);
    }
    ~LevelProductsTest() { SessionAssistant::Main().EndSession(); }

    static void Use(int count, const std::string& name) {
        Product(count, engine::Assets::Get<ProductSource>("products/" + name)).Use();
    }
    static int PowerUps() {
        int count = 0;
        for (match3::Chip* chip : engine::World::Current().All<match3::Chip>()) {
            count += chip->powerup != match3::Chip::PowerupType::None;
        }
        return count;
    }

    engine::World world;
    match3::FieldData level =
        match3::ReadLevelText(engine::ParseOutline("colours o a b l\n"
                                                   "field\n"
                                                   "  a b l b\n"
                                                   "  b l o a\n"
                                                   "  o a b l\n",
                                                   "level"));
};

TEST_F(LevelProductsTest, MovesLetAStoppedLevelGoOn) {
    SessionAssistant::SetMovesCount(0);
    SessionAssistant::Main().PauseSession();
    Use(5, "Moves");
    EXPECT_EQ(SessionAssistant::MovesCount(), 5);
    EXPECT_TRUE(SessionAssistant::IsPlaying());
}

TEST_F(LevelProductsTest, PiecesAppearOnTheBoard) {
    Use(0, "Bomb");
    EXPECT_EQ(PowerUps(), 0);
    Use(2, "Bomb");
    Use(1, "Rainbow");
    EXPECT_EQ(PowerUps(), 3);
    Use(20, "Bomb");  // none gives way to another
    EXPECT_EQ(PowerUps(), 12);
}

}  // namespace game
