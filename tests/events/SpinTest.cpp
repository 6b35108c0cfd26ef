#include "engine/base/Clock.h"
#include "events/Days.h"
#include "events/spin/UISpinEventPopup.h"
#include "events/windows/UIGiftPictures.h"
#include "game/Purse.h"
#include "rewards/UIRewardPopupNew.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"
#include "tests/events/EventsInGame.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Two wheels with one prize each: every day one for nothing, and in between one that is paid for.
class SpinTest : public game::PlayedGame {
protected:
    SpinTest() {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Wheel Again\n");
        Write("Again", "PaidSpinEventItem\n  id Again\n" + Prize(30));
        Write("Wheel",
              "SpinEventItem\n  id Wheel, nextSpinDelay 86400\n"
              "  nextEventId Again, nextEventDuration 86400\n" +
                  Prize(10));
        StartAgain(Saved::No);
        GoTo("VelmScene");
        EventController::Instance()->StartLocally("Wheel", 10 * engine::Clock::Day, 0);
    }
    static std::string Prize(int coins) {
        return engine::Format(
            "  m_Segments\n    - id all\n      productsPack\n        m_ChildPacks\n"
            "          - m_Weight 1\n            m_Products\n              - {0} products/Coins\n",
            coins);
    }
    static SpinEventItem* Find(const char* id) {
        return dynamic_cast<SpinEventItem*>(EventController::Instance()->GetByKey(id));
    }
    static bool Turns(const char* id) { return Find(id) && Find(id)->CanSpin(); }
};

TEST_F(SpinTest, HasWonOnceWhoeverEndsTheGameWhileItTurns) {
    const int coins = Coins();
    ASSERT_TRUE(Turns("Wheel"));
    Find("Wheel")->Spin();
    StartAgain(Saved::No);
    EXPECT_EQ(Coins(), coins + 10);
    EXPECT_FALSE(Turns("Wheel"));
    EXPECT_TRUE(Find("Again")->IsAvailable());
    for (const auto& [seconds, turns] : {std::pair(-3 * engine::Clock::Day, false),
                                         {3 * engine::Clock::Day, false},
                                         {engine::Clock::Day - 1, false},
                                         {1, true}}) {
        Wait(seconds);
        EXPECT_EQ(Turns("Wheel"), turns) << seconds;
    }
}

TEST_F(SpinTest, OwesAPaidTurnForAsLongAsItTakes) {
    const int coins = Coins();
    Find("Wheel")->Spin();
    EXPECT_FALSE(Turns("Again"));
    EXPECT_EQ(Find("Again")->Badge(), "");
    Find("Again")->AddPaidSpins(2);
    EXPECT_EQ(Find("Again")->Badge(), "1");
    StartAgain(Saved::Yes, 5 * engine::Clock::Day);
    for (int won : {40, 70}) {
        ASSERT_TRUE(Turns("Again"));
        Find("Again")->Spin();
        EXPECT_EQ(Coins(), coins + won);
    }
    EXPECT_FALSE(Turns("Again"));
    EXPECT_TRUE(Find("Again")->IsEventEnd());
}

TEST_F(SpinTest, SellsTheNextTurnAlsoWhenTheClockWasAheadAtTheLast) {
    constexpr int Hour = 3600;
    Find("Wheel")->Spin();
    Wait(5 * Hour);
    Find("Again")->AddPaidSpins(1);
    Find("Again")->Spin();
    Wait(-4 * Hour);
    EXPECT_TRUE(Find("Again")->IsAvailable());
}

// --- the hose reel that the game ships with

class HoseReel : public EventsInGame {
protected:
    static SpinEventItem& Run(const std::string& id) {
        EventController::Instance()->StartLocally(id, engine::Clock::Day, 0);
        return dynamic_cast<SpinEventItem&>(*EventController::Instance()->GetByKey(id));
    }
};

TEST_F(HoseReel, HasTheOddsThatItIsSaidToHave) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    constexpr int Turns = 10000;
    for (const auto& [id, times] : {std::pair("ThreeTwoSpin", 1), {"ThreeTwoSpinAgain", 3}}) {
        SpinEventItem& wheel = Run(id);
        std::map<std::string, int> won;
        for (int i = 0; i < Turns; ++i) {
            auto& pack = wheel.GetCurrentSegment()->productsPack.ChildPacks()[wheel.Draw()];
            const game::Product& prize = pack.Products().at(0);
            ++won[engine::Format("{0} {1}", prize.Count() / times, prize.Source()->ProductName())];
        }
        const std::map<std::string, int> ofAHundred = {
            {"10 Coins", 25},          {"20 Coins", 25},        {"30 Coins", 15},
            {"900 InfinityLives", 10}, {"1 BoosterHammer", 10}, {"1 BoosterTwoBombs", 8},
            {"50 Coins", 5},           {"200 Coins", 2}};
        EXPECT_EQ(won.size(), ofAHundred.size());
        for (const auto& [prize, expected] : ofAHundred) {
            EXPECT_NEAR(won[prize] * 100.0 / Turns, expected, 1.5) << id << ": " << prize;
        }
    }
}

TEST_F(HoseReel, StopsAtWhatWasWonAndStaysOpenUntilThen) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpinEventItem& wheel = Run("ThreeTwoSpinAgain");
    auto& window = dynamic_cast<UISpinEventPopup&>(*wheel.GetSpecialEventPopup());
    engine::Assets::Add("events:again",
                        engine::Assets::ReadText("QuestObject\n  stage\n    - action\n      - "
                                                 "PaidSpinEventNode eventId ThreeTwoSpinAgain\n",
                                                 "events:again.asset"));
    dynamic_cast<story::QuestObject&>(*engine::Assets::Load("events:again")).ShowCutscene();
    game.Wait(2);
    ASSERT_TRUE(window.IsWindowVisible());
    window.StartSpin();
    window.ClosePopupDenied();
    EXPECT_TRUE(window.IsWindowVisible());
    EXPECT_EQ(wheel.Progress, SpinEventItem::State::Done);
    game.Wait(2);
    const auto onTop = std::lround(window._wheel->Angles().z / 45) % 8;
    const std::string shown =
        window.rewardRoots[onTop]->Object().Get<UIGiftPictures>()->only->text->text;
    game.Wait(2);
    ASSERT_EQ(OpenWindow(), "HamperPopup");
    auto* gifts = ui::UIMainController::FindWindow<rewards::UIRewardPopupNew>("HamperPopup");
    EXPECT_EQ(gifts->UIRewards().at(0)->text->text, shown);
}

}  // namespace events
