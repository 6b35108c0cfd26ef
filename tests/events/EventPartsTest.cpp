#include <algorithm>

#include "engine/base/Device.h"
#include "engine/data/Assets.h"
#include "events/EventController.h"
#include "events/SpecialEventItem.h"
#include "events/kinds/CollectEventItem.h"
#include "events/kinds/GoldKeyEventItem.h"
#include "events/kinds/OneShootEventItem.h"
#include "events/kinds/OtherGamesEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/EndlessRewardPart.h"
#include "events/parts/StartCutscenePart.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "settings/levels/LevelLists.h"
#include "story/graph/ActionManager.h"
#include "tests/game/PlayedGame.h"

namespace events {

constexpr std::int64_t OneDay = engine::Clock::Day;

// Counts what data has it do.
class Bell : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static inline int rings = 0;
    void Ring() { ++rings; }
};
FIELDS(Bell)
METHODS(Bell, Ring)

// Counts how often its window is shown.
class ShownEvent : public SpecialEventItem {
    REFLECTED(SpecialEventItem)
    static inline int times = 0;
    void ShowPopup() override { ++times; }
};
FIELDS(ShownEvent)

class EventPartsTest : public game::PlayedGame {
protected:
    // Echo is another one, which can follow or ask for this one.
    void Run(const std::string& parts, const std::string& kind = "SpecialEventItem",
             const std::string& echo = "") {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party Echo\n");
        Write("Bell", "Bell\n");
        Write("Party", kind + "\n  id Party\n  parts\n" + parts);
        Write("Echo", "SpecialEventItem\n  id Echo\n" + echo);
        StartAgain(Saved::No);
        GoTo("VelmScene");
        Bell::rings = 0;
        Events().StartLocally("Party", 10 * OneDay, 0);
    }
    void WaitAndUpdate(int seconds) {
        Wait(seconds);
        Events().UpdateEvents();
    }
    static EventController& Events() { return *EventController::Instance(); }
};

TEST_F(EventPartsTest, RemindsOnceADay) {
    Run("    - ReminderPart prefsKey PartyReminder, raiseEvent Bell.Ring\n");
    WaitAndUpdate(OneDay);
    EXPECT_EQ(Bell::rings, 0);
    WaitAndUpdate(1);
    Events().UpdateEvents();
    EXPECT_EQ(Bell::rings, 1);
    WaitAndUpdate(OneDay + 1);
    EXPECT_EQ(Bell::rings, 2);
}

TEST_F(EventPartsTest, SetsSomethingOffAfterATime) {
    Run("    - RunnerPart launchEventDuration 100, launchEvent Bell.Ring\n", "EventStarter");
    EXPECT_EQ(Bell::rings, 1);
    WaitAndUpdate(99);
    EXPECT_EQ(Bell::rings, 1);
    StartAgain(Saved::Yes);
    WaitAndUpdate(1);
    Events().UpdateEvents();
    EXPECT_EQ(Bell::rings, 2);
}

// The clock was ahead, and is right now.
TEST_F(EventPartsTest, GoesOnWhenTheClockIsPutBack) {
    Run("    - RunnerPart launchEventDuration 100, launchEvent Bell.Ring\n", "EventStarter");
    StartAgain(Saved::Yes, -200 * OneDay);
    GoTo("VelmScene");
    EXPECT_TRUE(Events().GetByKey("Party")->IsAvailable());
    EXPECT_EQ(Bell::rings, 1);
    WaitAndUpdate(100);
    EXPECT_EQ(Bell::rings, 2);

    Events().StartLocally("Party", 5 * OneDay, 0);  // what he had isn't lost
    EXPECT_EQ(Events().GetByKey("Party")->GetSecondsLeft(), 215 * OneDay - 100);
}

TEST_F(EventPartsTest, BringsWhatWasBoughtWhileTheClockWasAhead) {
    Run("    - DailyRunnerPart\n    - ShowRewardPart\n      - 40 products/Coins\n",
        "MonthlyRewardItem");
    StartAgain(Saved::Yes, -200 * OneDay);
    GoTo("VelmScene");
    const int before = game::Purse::Instance()->GetCoins();
    for (int day = 0; day < 12; ++day) {
        Events().UpdateEvents();
        EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + 40 * std::min(day, 10));
        Wait(OneDay);
    }
}

TEST_F(EventPartsTest, SetsItOffEachTimeThatSomethingChanges) {
    Run("    - RunnerPartWithoutCooldown launchEvent Bell.Ring\n");
    Events().UpdateEvents();
    EXPECT_EQ(Bell::rings, 2);
}

TEST_F(EventPartsTest, IsFollowedByAnotherOnce) {
    Run("    - RunnerOnEndPart eventID Echo, duration 500, updateEventsAfterStart\n"
        "    - EndEventByUpdateEventPart\n");
    Wait(10 * OneDay + 1);
    Events().GetByKey("Party")->UpdateEvent();  // as its icon does
    for (int i = 0; i < 2; ++i) {
        ASSERT_TRUE(Events().HasEvent("Echo"));
        EXPECT_TRUE(Events().GetByKey("Echo")->IsStarted());
        EXPECT_EQ(Events().GetByKey("Echo")->GetSecondsLeft(), 500);
        Events().UpdateEvents();
    }
}

TEST_F(EventPartsTest, ComesOnlyWhenAnotherDoes) {
    struct Case {
        const char* condition;
        bool holds;
    };
    for (const Case& test : std::vector<Case>{{"StartedEventNode id Party", true},
                                              {"StartedEventNode id Party, started no", false},
                                              {"StartedEventNode id Nobody, started no", true},
                                              {"AvailableEventNode id Party", true},
                                              {"AvailableEventNode id Nobody", false},
                                              {"StartCutsceneViewedNode id Party, viewed no", true},
                                              {"StartCutsceneViewedNode id Party", false},
                                              {"BundleEventCondition bundleName settings", true},
                                              {"BundleEventCondition bundleName nowhere", false}}) {
        Run("", "SpecialEventItem", std::string("  conditions\n    - ") + test.condition + "\n");
        Events().StartLocally("Echo", 100, 0);
        EXPECT_EQ(Events().GetByKey("Echo")->IsStarted(), test.holds) << test.condition;
    }
}

TEST_F(EventPartsTest, IsOfAnyKindAndIsThereAgainAfterARestart) {
    for (const char* kind :
         {"GameUpdateEventItem", "OtherGamesEventItem", "GoldKeyEventItem", "EventStarter"}) {
        Run("", kind);
        Events().GetByKey("Party")->ShowPopup();  // it has none
        StartAgain(Saved::Yes);
        ASSERT_TRUE(Events().HasEvent("Party")) << kind;
        EXPECT_TRUE(Events().GetByKey("Party")->IsStarted()) << kind;
    }
}

TEST_F(EventPartsTest, CanBeAPresent) {
    Write("products/Echo", "EventSource eventID Echo\n");
    Run("");
    auto& present = *engine::Assets::Get<game::ProductSource>("settings:products/Echo");
    present.DoAction(100);
    present.DoAction(100);
    EXPECT_EQ(Events().GetByKey("Echo")->GetSecondsLeft(), 200);
}

TEST_F(EventPartsTest, RunsWithoutAServer) {
    Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party\n  offlineEvents Always\n");
    Write("Always", "OfflineEventSettings\n  eventDatas\n    - id Party, end -2000\n");
    Write("Party", "SpecialEventItem\n  id Party\n");
    StartAgain(Saved::No);
    ASSERT_TRUE(Events().HasEvent("Party"));
    EXPECT_TRUE(Events().GetByKey("Party")->IsStarted());
}

// Each scene once, also over a restart, and one at a time.
TEST_F(EventPartsTest, TellsMoreAfterSomeOfItsLevels) {
    Write("scene", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    Run("    - CutscenesPart\n"
        "      - cutScene scene, level 1\n"
        "      - cutScene scene, level 2\n"
        "    - LevelEventPart match3Data Event Party 6, clearOnStart\n");
    auto told = [] {
        int times = 0;
        for (; story::ActionManager::Plays(); ++times) {
            story::ActionManager::Instance()->Stop();
            Events().UpdateEvents();
        }
        return times;
    };
    auto& line = game::LevelLines::Instance()->GetMatch3Data("Party", core::Match3Type::Event);
    line.level = 2;
    Events().UpdateEvents();
    EXPECT_EQ(told(), 0);
    line.level = 4;
    Events().UpdateEvents();
    EXPECT_EQ(told(), 2);
    StartAgain(Saved::Yes);
    EXPECT_EQ(told(), 0);
}

TEST_F(EventPartsTest, LendsRoomForMoreLives) {
    game::Lives& lives = *game::Lives::Instance();
    const int usual = lives.MaxHearts();
    Run("    - AdditionalLivesPart additionalLives 3\n");
    EXPECT_EQ(game::Lives::Instance()->MaxHearts(), usual + 3);
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), usual + 3);
    StartAgain(Saved::Yes);
    EXPECT_EQ(game::Lives::Instance()->MaxHearts(), usual + 3);
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), usual + 3);
    WaitAndUpdate(11 * OneDay);
    EXPECT_EQ(game::Lives::Instance()->MaxHearts(), usual);
}

TEST_F(EventPartsTest, BringsACurrencyThatBeginsAfreshOnce) {
    using core::SoftCurrencyType;
    Run("    - OverridedCurrencyPart type DiceTickets, startValue 4\n");
    game::Purse* purse = game::Purse::Instance();
    EXPECT_EQ(purse->GetCurrency(SoftCurrencyType::DiceTickets), 4);
    purse->AddCurrency(3, SoftCurrencyType::DiceTickets);
    Events().UpdateEvents();
    EXPECT_EQ(purse->GetCurrency(SoftCurrencyType::DiceTickets), 7);
}

TEST_F(EventPartsTest, TellsItsFirstSceneOnceAndInThePark) {
    Write("scene", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    Run("    - StartCutscenePart cutScene scene\n");
    auto scene = [] {
        return dynamic_cast<SpecialEventItem*>(Events().GetByKey("Party"))
            ->GetPart<StartCutscenePart>();
    };
    EXPECT_TRUE(story::ActionManager::Plays());
    EXPECT_FALSE(scene()->Viewed());
    story::ActionManager::Instance()->Stop();
    EXPECT_TRUE(scene()->Viewed());
    StartAgain(Saved::Yes);
    EXPECT_TRUE(scene()->Viewed());
    EXPECT_FALSE(story::ActionManager::Plays());
}

TEST_F(EventPartsTest, ScenesAndPresentsStartAndEndIt) {
    Run("    - RewardPart\n      - 1\n        - 50 products/Coins\n");
    auto play = [](const std::string& node) {
        auto& scene = engine::Assets::Add(
            "settings:line",
            engine::Assets::ReadText("QuestObject\n  stage\n    - action\n      - " + node + "\n",
                                     "settings:line.asset"));
        dynamic_cast<story::QuestObject&>(scene).ShowCutscene();
        story::ActionManager::Instance()->DoForceComplete();
        story::ActionManager::Instance()->Stop();
    };
    play("StartEventNode eventID Party, duration 100");
    EXPECT_EQ(Events().GetByKey("Party")->GetSecondsLeft(), 10 * OneDay + 100);
    play("EndEventNode eventName Party");
    EXPECT_TRUE(Events().GetByKey("Party")->Ended());
    play("StartEventNode eventID Party, duration 100");
    EXPECT_EQ(Events().GetByKey("Party")->GetSecondsLeft(), 100);
    EXPECT_FALSE(Events().GetByKey("Party")->Ended());
    play("EndEventNode eventName Party, removeOnEnd");
    EXPECT_FALSE(Events().HasEvent("Party"));
    play("ShowEventRewardNode windowId RewardPopup, eventId Party");
    play("OpenEventPopupManualNode eventName Party");
    EXPECT_FALSE(story::ActionManager::Plays());
}

TEST_F(EventPartsTest, RemembersWhatWasCollected) {
    Write("SpecialEventsSettings", "SpecialEventSettings\n  items Apples\n");
    Write("Apples",
          "CollectEventItem\n  id Apples\n  parts\n"
          "    - RewardPart\n      - 20\n        - 40 products/Coins\n");
    StartAgain(Saved::No);
    Events().StartLocally("Apples", OneDay, 0);
    auto apples = [] { return dynamic_cast<CollectEventItem*>(Events().GetByKey("Apples")); };
    apples()->SetProgress(5);
    apples()->SetProgress(12);
    EXPECT_EQ(apples()->LastProgress(), 5);
    StartAgain(Saved::Yes);
    EXPECT_EQ(apples()->Progress(), 12);
    EXPECT_TRUE(apples()->IsActive());
    apples()->GetPart<RewardPart>()->ApplyReward(0);
    EXPECT_FALSE(apples()->IsActive());
}

// At its end, and for a level that was begun in time and is won afterwards.
TEST_F(EventPartsTest, PaysWhatWasCollected) {
    Write("SpecialEventsSettings", "SpecialEventSettings\n  items Apples\n");
    Write("Apples",
          "CollectEventItem\n  id Apples\n  parts\n    - RewardPart\n"
          "      - 20\n        - 40 products/Coins\n"
          "      - 30\n        - 60 products/Coins\n");
    StartAgain(Saved::No);
    Events().StartLocally("Apples", OneDay, 0);
    auto& apples = dynamic_cast<CollectEventItem&>(*Events().GetByKey("Apples"));
    const int before = game::Purse::Instance()->GetCoins();
    apples.SetProgress(29);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before);
    Events().EndNow(apples);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + 40);
    apples.SetProgress(34);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + 100);
}

// In the park, each once, also when the game was killed before it saved. The last one ends it.
TEST_F(EventPartsTest, CountsWonLevelsTowardsGifts) {
    const std::string parts =
        "    - LevelCompleteMatch3TaskLogic\n"
        "    - RewardPart\n"
        "      - 1\n        - 30 products/Coins\n"
        "      - 2\n        - 60 products/Coins\n";
    Run(parts, "LevelCompleteEventItem");
    auto party = [] { return dynamic_cast<CollectEventItem*>(Events().GetByKey("Party")); };
    auto win = [&party] {
        std::vector<settings::LevelReward> rewards;
        party()->GetPart<CoreTaskLogicEventPart>()->SendRewardsBeforeConvert(rewards);
    };
    const int before = game::Purse::Instance()->GetCoins();
    win();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before);
    StartAgain(Saved::Yes);
    GoTo("VelmScene");
    for (int i = 0; i < 2; ++i) {
        Events().UpdateEvents();
        EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + 30);
    }
    win();
    win();
    EXPECT_EQ(party()->Progress(), 2);
    Events().UpdateEvents();
    EXPECT_TRUE(party()->IsEventEnd());
    StartAgain(Saved::Yes);
    Events().UpdateEvents();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + 90);
}

// It was due, but a scene played, and then another save took the place of this one.
TEST_F(EventPartsTest, GivesNothingOfASaveThatIsGone) {
    Write("scene", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    Run("    - RewardPart\n      - 1\n        - 30 products/Coins\n", "CollectEventItem");
    const int before = game::Purse::Instance()->GetCoins();
    dynamic_cast<CollectEventItem&>(*Events().GetByKey("Party")).AddProgress(1);
    engine::Assets::Get<story::QuestObject>("settings:scene")->ShowCutscene();
    Events().UpdateEvents();
    Events().Clear();
    story::ActionManager::Instance()->Stop();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before);
}

TEST_F(EventPartsTest, WelcomesNobodyWhoNeverCame) {
    Run("", "SpecialEventItem",
        "  parts\n    - RewardPart\n      - 0\n        - 30 products/Coins\n"
        "    - ReturnEventPart\n");
    const std::int64_t now = EventItem::GetCurrentTime();
    const int before = game::Purse::Instance()->GetCoins();
    Events().AddEvent({"Echo", 0, (now + OneDay) * 1000, (now + 2 * OneDay) * 1000});
    StartAgain(Saved::Yes, 5 * OneDay);
    EXPECT_TRUE(Events().GetByKey("Echo")->Ended());
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), before);
}

// The gifts count from 0, the levels that stand beside them mean nothing.
TEST_F(EventPartsTest, GivesGiftsWithoutEnd) {
    Run("    - EndlessRewardPart\n"
        "      - 1\n        - 10 products/Coins\n"
        "      - 2\n        - 20 products/Coins\n");
    auto gifts = [] {
        return dynamic_cast<SpecialEventItem*>(Events().GetByKey("Party"))
            ->GetPart<EndlessRewardPart>();
    };
    gifts()->ReceivedReward(0);
    StartAgain(Saved::Yes);
    EXPECT_TRUE(gifts()->IsReceived(0));
    EXPECT_FALSE(gifts()->IsReceived(1));
    gifts()->ReceivedReward(7);
    StartAgain(Saved::Yes);
    EXPECT_TRUE(gifts()->IsReceived(7));
    EXPECT_EQ(gifts()->LastSavedReward(), 7);
}

TEST_F(EventPartsTest, GivesTheHighestGiftThatWasEarned) {
    Run("    - RewardPart\n"
        "      - 3\n        - 10 products/Coins\n"
        "      - 5\n        - 20 products/Coins\n"
        "      - 9\n        - 40 products/Coins\n");
    auto* gifts =
        dynamic_cast<SpecialEventItem*>(Events().GetByKey("Party"))->GetPart<RewardPart>();
    const int before = game::Purse::Instance()->GetCoins();
    for (int coins : {20, 30, 30}) {
        gifts->ApplyRewardByLevel(7);
        EXPECT_EQ(game::Purse::Instance()->GetCoins(), before + coins);
    }
}

TEST_F(EventPartsTest, GivesGiftsThatWaitOnlyOnce) {
    Write("SpecialEventsSettings", "SpecialEventSettings\n  items Letter\n");
    Write("Letter",
          "OneShootEventItem\n  id Letter\n  parts\n"
          "    - RewardPart\n      - 1\n        - 50 products/Coins\n");
    StartAgain(Saved::No);
    Events().StartLocally("Letter", OneDay, 0);
    auto letter = [] { return dynamic_cast<OneShootEventItem*>(Events().GetByKey("Letter")); };
    EXPECT_TRUE(letter()->IsAvailable());
    letter()->GetPart<RewardPart>()->ReceivedReward(0);
    StartAgain(Saved::Yes);
    EXPECT_FALSE(letter()->IsAvailable());
}

TEST_F(EventPartsTest, ComesBackToItsWindowAfterAGiftButTheLast) {
    Write("SpecialEventsSettings", "SpecialEventSettings\n  items Shown\n");
    Write("Shown",
          "ShownEvent\n  id Shown\n  parts\n"
          "    - RewardPart\n      - 1\n        - 50 products/Coins\n"
          "      - 2\n        - 50 products/Coins\n"
          "    - ShowMainPopupAfterReward ignoreLastReward\n");
    StartAgain(Saved::No);
    GoTo("VelmScene");
    Events().StartLocally("Shown", OneDay, 0);
    auto* gifts = dynamic_cast<ShownEvent*>(Events().GetByKey("Shown"))->GetPart<RewardPart>();
    for (int gift : {0, 1}) {
        ShownEvent::times = 0;
        gifts->ApplyReward(gift);
        Events().UpdateEvents();
        Events().UpdateEvents();
        EXPECT_EQ(ShownEvent::times, gift == 0 ? 1 : 0);
    }
}

TEST_F(EventPartsTest, LeadsToAnotherGameByItsNewestLink) {
    std::string opened;
    engine::Device::SetLinkOpener([&](const std::string& link) { opened = link; });
    OtherGamesEventItem other;
    other._androidLink = "https://old";
    struct Case {
        const char* document;
        const char* link;
    };
    for (const Case& test : std::vector<Case>{
             {"", "https://old"},
             {R"({"Android": [{"Name": "Another", "Link": "https://no"}]})", "https://old"},
             {R"({"Android": [{"Name": "Velmora", "Link": ""}]})", "https://old"},
             {R"({"IOs": [{"Name": "Velmora", "Link": "https://no"}]})", "https://old"},
             {R"({"Android": [{"Name": "Velmora", "Link": "https://new"}]})", "https://new"}}) {
        other.ReadLinks(test.document);
        other.Redirect();
        EXPECT_EQ(opened, test.link) << test.document;
    }
    engine::Device::SetLinkOpener(nullptr);
}

TEST_F(EventPartsTest, RemembersWhoseGiftWasTaken) {
    GoldKeyEventItem cake;
    cake.ReceiveRewardFromPlayer(7);
    cake.ReceiveRewardFromPlayer(7);
    auto record = cake.GetSaveData();
    EXPECT_EQ(dynamic_cast<SEventWithGoldKey&>(*record).rewardedPlayerIds, std::vector{7});
    GoldKeyEventItem again;
    again.Load(*record);
    EXPECT_TRUE(again.CheckOnRewardReceivedFromUser(7));
    EXPECT_FALSE(again.CheckOnRewardReceivedFromUser(8));
}

}  // namespace events
