#include "game/Purse.h"
#include "game/products/ABProductsPack.h"
#include "game/products/NestedProductsPackWithPrice.h"
#include "game/products/NestedWeightedProductsPack.h"
#include "game/products/ProductsPack.h"
#include "game/products/ProductsPackStorage.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tests/game/PlayedGame.h"

namespace game {

using testing::ElementsAre;
using testing::SizeIs;

class ProductsPackTest : public PlayedGame {
protected:
    BaseProductsPack& Read(const std::string& type, const std::string& below) {
        Write("Pack", type + "\n" + below);
        engine::Assets::Unload("Pack");
        return *engine::Assets::Get<BaseProductsPack>("Pack");
    }
};

TEST_F(ProductsPackTest, GivesAllItsProductsAndTellsWhereTheyCameFrom) {
    BaseProductsPack& pack = *Game().ProductPackStorage()->GetPack("MissingFor14DaysGifts");
    pack.Use();
    pack.Track(8);
    EXPECT_THAT(recorder.Texts(), ElementsAre("Coins 150 of 450", "InfinityLives 3600 of 3600",
                                              "BoosterHammer 1 of 1"));
    EXPECT_EQ(recorder.movements[2].triggerId, "MissingFor14DaysGifts");
    EXPECT_EQ(recorder.movements[2].movement_source_id, "Return");
    EXPECT_EQ(recorder.movements[2].movement_source_type_id, 9);
}

TEST_F(ProductsPackTest, InsideAnotherItComesFromWhereThatDoes) {
    auto* offers =
        Game().ProductPackStorage()->GetPack<NestedProductsPackWithPrice>("OutOfMovesProducts");
    EXPECT_EQ(offers->ChildPacks()[0].Price(), 90);
    Place::SetLevel({.type = core::Match3Type::Training});
    offers->ChildPacks()[0].Track(3);
    Place::SetLevel({});
    offers->ChildPacks()[0].Track(3);
    EXPECT_EQ(recorder.movements[0].triggerId, "OutOfMoves1");
    EXPECT_EQ(recorder.movements[0].movement_source_id, "Match3");
    EXPECT_EQ(recorder.movements[0].movement_source_type_id, 16);
    EXPECT_EQ(recorder.movements[1].movement_source_type_id, 1);
}

TEST_F(ProductsPackTest, IsFoundByKeyAndOnlyAsWhatItIs) {
    const ProductsPackStorage& storage = *Game().ProductPackStorage();
    EXPECT_EQ(storage.GetPack("OutOfCoffee"), nullptr);
    EXPECT_EQ(storage.GetPack<NestedProductsPackWithPrice>("trainingDay1Reward"), nullptr);
    EXPECT_NE(storage.GetPack<ProductsPack>("trainingDay1Reward"), nullptr);
}

TEST_F(ProductsPackTest, ADrawnRewardStaysTheSame) {
    const std::string chest =
        "    -\n      m_Products\n"
        "        - 1 products/Coins 1\n        - 2 products/Coins 1\n        - 3 products/Coins "
        "0\n";
    auto& pack = dynamic_cast<NestedWeightedProductsPack&>(
        Read("NestedWeightedProductsPack", "  m_ChildPacks\n" + chest + chest));
    std::vector<int> indexes{2, 0};
    for (int i = 0; i < 2; ++i) {
        std::vector<Product*> products = pack.GetWeightedProducts(indexes);
        ASSERT_THAT(products, SizeIs(2));
        EXPECT_EQ(products[0]->Count(), 3);
        EXPECT_EQ(products[1]->Count(), 1);
    }
    indexes = {2};
    EXPECT_THAT(pack.GetWeightedProducts(indexes), SizeIs(2));
    EXPECT_THAT(indexes, ElementsAre(testing::Lt(2), testing::Lt(2)));
    pack.Use();
    EXPECT_EQ(Purse::Instance()->GetCoins(), 312);
}

TEST_F(ProductsPackTest, AClonedProductKeepsItsPackAndWeight) {
    auto& pack = dynamic_cast<WeightedProductsPack&>(
        Read("WeightedProductsPack", "  m_Products\n    - 1 products/Coins 7\n"));
    std::unique_ptr<Product> clone = pack.Products()[0].Clone(5);
    EXPECT_EQ(clone->Count(), 5);
    EXPECT_EQ(clone->ParentProductsPack(), &pack);
    EXPECT_EQ(dynamic_cast<WeightedProduct&>(*clone).Weight(), 7);
    EXPECT_EQ(pack.Products()[0].Count(), 1);
}

TEST_F(ProductsPackTest, OfATestThePlayersVariantAnswers) {
    BaseProductsPack& pack =
        Read("ABProductsPack",
             "  packId price\n  packs\n"
             "    - ProductsPack m_Key first\n    - ProductsPack m_Key second\n");
    EXPECT_EQ(pack.Key(), "first");
    engine::Files::Write(folder.path / "content/settings_ab/ABTestController.asset",
                         "ABTestController\n  scenarios\n    - ID price\n      varians -1 99\n");
    StartAgain(Saved::Yes);
    EXPECT_EQ(engine::Assets::Get<BaseProductsPack>("Pack")->Key(), "second");
}

}  // namespace game
