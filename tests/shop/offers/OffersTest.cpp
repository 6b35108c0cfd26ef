#include "engine/base/Clock.h"
#include "game/purchases/IAPHistory.h"
#include "shop/offers/CombinedSpecialOffer.h"
#include "shop/offers/GameSpecialOffer.h"
#include "tests/LoggedText.h"
#include "tests/shop/offers/OfferGame.h"

namespace shop {

using engine::Json;
using game::IAPHistory;

class OffersTest : public OfferGame {};

TEST_F(OffersTest, AreForThoseWhomTheServerMeans) {
    Start start(*this);
    for (const auto& [offer, expected] :
         std::vector<std::pair<const char*, bool>>{{"{}", true},
                                                   {R"({"location": "bank, GAME"})", true},
                                                   {R"({"location": "BankPack"})", false},
                                                   {R"({"lvl": 20})", true},
                                                   {R"({"lvl": "21"})", false},
                                                   {R"({"asset": ""})", false},
                                                   {R"({"asset": "Unknown"})", false},
                                                   {R"({"mdwp": 1})", false},
                                                   {R"({"dwpfl": 1})", false},
                                                   {R"({"wastedMoney": 1})", false},
                                                   {R"({"purchasedOffer": "one"})", false},
                                                   {R"({"end": "1000"})", false},
                                                   {R"({"segments": ["unknown"]})", false},
                                                   {R"({"segments": ["2"]})", false},
                                                   {R"({"segments": ["2", "1"]})", true}}) {
        start.Offer({offer});
        EXPECT_EQ(start.CanHave(), expected) << offer;
    }
}

TEST_F(OffersTest, AreBoughtOnceInEachVersion) {
    {
        Start start(*this);
        start.Offer({R"({"purchase": "one-time"})"});
        const int before = start.Coins();
        start.offers->GetByKey("a")->Use();
        start.offers->GetByKey("a")->Use();  // a second tap
        StepUntil([&] { return start.Coins() > before; }, 10);
        Buyer::Wait(1);
        EXPECT_EQ(start.Coins(), before + 100);
        EXPECT_FALSE(start.CanHave());
        start.WaitUntilSettled();
    }
    Start again(*this);
    again.Offer({R"({"purchase": "one-time"})"});
    EXPECT_FALSE(again.CanHave());
    again.Offer({R"({"purchase": "one-time", "reset": 2})"});
    EXPECT_TRUE(again.CanHave());
}

TEST_F(OffersTest, ABrokenOneCostsTheOthersNothing) {
    Start start(*this);
    LoggedText log;
    start.Offer({R"({"id": "first"})", R"({"id": "nowhere", "location": "Moon"})",
                 R"({"id": "empty", "type": "group"})",
                 R"({"id": "nested", "type": "group", "group": [{"type": "group"}]})",
                 R"({"id": "first", "lvl": 99})", R"({"id": "last"})"});
    EXPECT_TRUE(start.CanHave("first"));
    EXPECT_TRUE(start.CanHave("last"));
    EXPECT_EQ(start.offers->All().size(), 2);
    for (const char* id : {"nowhere", "empty", "nested", "first"}) {
        EXPECT_THAT(log.text, testing::HasSubstr(id));
    }
    start.offers->AddOffersByJson("{bro");
    EXPECT_TRUE(start.CanHave("last"));
}

TEST_F(OffersTest, LastFromWhenThePlayerFirstSeesThem) {
    constexpr double Hour = 3600;
    constexpr double Noon = 1.8e9;
    engine::Clock::UseVirtual(Noon);
    const std::string day = R"({"duration": 86400, "reset": )";
    double seen = 0;
    {
        Start start(*this);
        start.Offer({day + "1}"});
        engine::Clock::Advance(5 * Hour);
        seen = engine::Clock::Now();
        start.offers->CountView(*start.offers->GetByKey("a"));
        EXPECT_EQ(start.offers->GetByKey("a")->GetSecondsLeft(), 24 * Hour);
        start.game.controller->ForceSaveAll(game::FromMatch3::Yes);
    }
    engine::Clock::UseVirtual(Noon + 25 * Hour);
    Start start(*this);
    start.Offer({day + "1}"});
    const double left = seen + 24 * Hour - engine::Clock::Now();  // starts take time
    EXPECT_NEAR(start.offers->GetByKey("a")->GetSecondsLeft(), left, 1);
    engine::Clock::Advance(left + 1);
    EXPECT_TRUE(start.offers->GetByKey("a")->CheckExpiredNow());
    EXPECT_FALSE(start.offers->GetByKey("a")->CheckExpiredNow());
    EXPECT_FALSE(start.CanHave());
    start.Offer({day + "2}"});
    EXPECT_EQ(start.offers->GetByKey("a")->GetSecondsLeft(), 24 * Hour);
}

TEST_F(OffersTest, NeverLastLongerForAClockThatWasPutBack) {
    constexpr double Hour = 3600;
    engine::Clock::UseVirtual(1.8e9);
    Start start(*this);
    start.Offer({R"({"duration": 7200})"});
    start.offers->CountView(*start.offers->GetByKey("a"));
    engine::Clock::Advance(-48 * Hour);
    start.Wait(2);
    EXPECT_LE(start.offers->GetByKey("a")->GetSecondsLeft(), 2 * Hour);
}

TEST_F(OffersTest, ForCoinsAndPresentsEndTooHoweverLongNobodyTakesThem) {
    constexpr double Hour = 3600;
    engine::Clock::UseVirtual(1.8e9);
    Start start(*this);
    start.Offer({R"({"id": "present", "type": "coins", "duration": 7200})",
                 R"({"id": "cheap", "type": "coins", "price": 5, "duration": 7200})"});
    for (const char* id : {"present", "cheap"}) {
        SpecialOffer& offer = *start.offers->GetByKey(id);
        start.offers->CountView(offer);
        engine::Clock::Advance(Hour);
        EXPECT_FALSE(offer.CheckExpiredNow());
        EXPECT_EQ(offer.GetSecondsLeft(), Hour);
        EXPECT_TRUE(start.CanHave(id)) << "seeing it isn't refusing it";
        engine::Clock::Advance(Hour);
        EXPECT_TRUE(offer.CheckExpiredNow());
        EXPECT_FALSE(start.CanHave(id));
    }
}

// Two packs for coins, and a hundred on top of both.
TEST_F(OffersTest, WhatComesOnTopOfAllPacksComesOnce) {
    const std::string group =
        R"({"type": "group", "purchase": "one-time", "segments": ["1"], "group": [
            {"type": "coins", "amount": 3, "rewards": [{"id": "BoosterHammer", "amount": 1}]},
            {"type": "coins", "amount": 4, "rewards": [{"id": "BoosterGlove", "amount": 1}]}]})";
    int coins;
    {
        Start start(*this);
        start.Offer({group});
        coins = start.Coins();
        start.offers->FindOffer("a_0")->Use();
        start.offers->FindOffer("a_0")->Use();
        EXPECT_EQ(start.Coins(), coins - 3);
        EXPECT_TRUE(start.CanHave());
        // The game ends between the last pack and what comes on top.
        IAPHistory::Saved().AddOfferView("a_1", 1);
        start.game.controller->ForceSaveAll(game::FromMatch3::Yes);
    }
    for (int i = 0; i < 2; ++i) {
        Start start(*this);
        start.Offer({group});
        EXPECT_FALSE(start.CanHave());
        EXPECT_EQ(start.Coins(), coins - 3 + 100);
    }
}

TEST_F(OffersTest, ForCoinsAreBoughtOnceHoweverOftenSomebodyTaps) {
    Start start(*this);
    start.Offer({R"({"type": "coins", "price": 5})"});
    const int before = start.Coins();
    for (int taps = 0; taps < 3; ++taps) {
        start.offers->GetByKey("a")->Use();
    }
    EXPECT_EQ(start.Coins(), before - 5 + 100);
    EXPECT_FALSE(start.CanHave());
}

TEST_F(OffersTest, KnowWhoHasPaidAndHowMuch) {
    Start start(*this);
    IAPHistory::Saved().AddNewPurchase("old", 0, 1, std::nullopt);
    IAPHistory::Saved().AddNewPurchase("old", 4, 1, std::nullopt);
    for (const auto& [segment, expected] : std::vector<std::pair<const char*, bool>>{
             {R"({"regmax": 9})", false},
             {R"({"isDepositor": true})", true},
             {R"({"isDepositor": true, "ldvmin": 4, "ldvmax": 5})", true},
             {R"({"isDepositor": true, "ldvmin": 3, "ldvmax": 4})", false},
             {R"({"isDepositor": true, "avchmin": 1, "avchmax": 2})", true},
             {R"({"isDepositor": true, "tdvmin": 1, "tdvmax": 4})", false},
             {R"({"isDepositor": true, "ldtmin": 1, "ldtmax": 9})", false},
             {R"({"isDepositor": true, "spendPrediction": 1})", false},
             {R"({"isDepositor": true, "spendPrediction": 2})", true}}) {
        EXPECT_EQ(OfferSegment::CreateSegmentByJSON(*Json::Parse(segment))->IsActive(), expected)
            << segment;
    }
}

}  // namespace shop
