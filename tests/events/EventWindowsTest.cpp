#include "engine/canvas/Button.h"
#include "engine/data/Outline.h"
#include "events/parts/RewardPart.h"
#include "events/parts/TaskPanelAnimationPart.h"
#include "events/windows/UIEventWindow.h"
#include "game/Purse.h"
#include "levelscreen/hud/HUDController.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "story/graph/ActionManager.h"
#include "tests/events/EventsInGame.h"

namespace events {

// What parts of events show, in the whole game.
using EventWindows = EventsInGame;

TEST_F(EventWindows, MayBeAnotherOneTheFirstTime) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Add("Pause", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    SpecialEventItem& party = Run("Party",
                                  "  parts\n"
                                  "    - StartCutscenePart cutScene events:Pause\n"
                                  "    - StartPopupPart popupName NightPicnicPopup, "
                                  "startPopupName OneDuckPopup\n");
    story::ActionManager::Instance()->SoftStop();
    for (const char* expected : {"OneDuckPopup", "NightPicnicPopup"}) {
        party.ShowPopup();
        game.Wait(1);
        EXPECT_EQ(OpenWindow(), expected);
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
        game.Wait(1);
    }
}

// A window of a test, with one of each widget that no window has yet.
TEST_F(EventWindows, TellTheirWidgetsHowFarThePlayerIs) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& party = Run("Party",
                                  "  parts\n"
                                  "    - LevelEventPart match3Data Event NightPicnic 8\n"
                                  "    - RewardPart disablePartOnComplite\n"
                                  "      - 3\n        - 40 products/Coins\n");
    auto file = engine::Template::Read(engine::ParseOutline(
        "Widgets:\n"
        "  + UISpecialEventPopup progressEvent news.CallEvents\n"
        "  news:\n    + UIRewardEvents OnLevelNow now.Init, OnNearestRewardEvent next.Init\n"
        "  now: Label 0\n    + UIStringEventItem text now, key NightPicnic.Button, sheet Events\n"
        "  next: Label 0\n    + UIStringEventItem text next, key NightPicnic.Button, sheet Events\n"
        "  gift:\n    + Button clicked ShowReward\n"
        "    + UIEventRewardButton eventWindow Widgets, rewardIndex 0\n"
        "  over:\n    + Button clicked EndEvent\n    + EndEventItem eventWindow Widgets\n",
        "Widgets.scene"));
    auto& window = file->Make(&ui::UIMainController::Instance()->Object()).Need<UIEventWindow>();
    auto part = [&](const std::string& name) -> engine::SceneObject& {
        return **std::ranges::find(window.Object().Children(), name,
                                   [](const auto& child) { return child->Name(); });
    };
    window.Init(party);
    window.OpenWindow();
    EXPECT_EQ(part("now").Need<engine::Label>().text, "Level 1");
    EXPECT_EQ(part("next").Need<engine::Label>().text, "Level 3");

    part("gift").Need<engine::Button>().clicked();
    game.Wait(1);
    EXPECT_EQ(OpenWindow(), "RewardPopup");
    EXPECT_FALSE(party.GetPart<RewardPart>()->IsAvailable());
    EXPECT_FALSE(part("gift").IsOn());

    part("over").Need<engine::Button>().clicked();
    EXPECT_TRUE(party.Ended());
}

TEST_F(EventWindows, BringALetterWhoseGiftsAreTakenOnce) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const int coins = game::Purse::Instance()->GetCoins();
    EventController::Instance()->StartLocally("Management", 1000, 0);
    game.Wait(1);
    ASSERT_EQ(OpenWindow(), "ManagementPopupManagement");
    EventController::Instance()->StartEvents();  // the list of events comes late
    ui::UIMainController::Instance()->WhenBackKeyPressed();
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);  // saved, whatever comes
    game.Wait(3);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);
    EventController::Instance()->StartEvents();
    game.Wait(1);
    EXPECT_EQ(OpenWindow(), "none");
}

TEST_F(EventWindows, HavePeopleDoSomethingElseMeanwhile) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto idle = [] {
        return park::Characters::GetCharacterByName("Nora")
            ->Object()
            .Need<park::MainCharacterAI>()
            .idleChapter;
    };
    SpecialEventItem& party =
        Run("Party", "  parts\n    - CharacterIdlePart\n      - Nora Picnic\n");
    EXPECT_EQ(idle(), "Picnic");
    EventController::Instance()->EndNow(party);
    EXPECT_EQ(idle(), "");
}

// It stands in the keeper's place, and stays to the end of a level in which its event ends. That
// ends back in the park.
TEST_F(EventWindows, StandBesideTheBoard) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& party = Run("Party",
                                  "  parts\n"
                                  "    - TaskPanelAnimationPart _taskPanelAnimationSource "
                                  "events:parts/EventPanel, _isExclude\n"
                                  "      _match3Data\n        - Event Party\n");
    for (bool isThere : {true, false}) {
        flow::SceneLoader::Instance()->TryStartMatch3(false);
        ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
        EXPECT_NE(levelscreen::HUDController::Instance()->taskPanelAnimation->IsOn(), isThere);
        EventController::Instance()->EndNow(party);
        EXPECT_NE(party.Ended(), isThere);
        flow::SceneLoader::Instance()->LoadMainScene();
        ASSERT_TRUE(StepUntil([] { return Start::IsIn("VelmScene"); }));
        EXPECT_TRUE(party.Ended());
    }
}

// Also when the next time that the event runs is heard of in a level.
TEST_F(EventWindows, TellTheirEndInThePark) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Add("Pause", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    SpecialEventItem& party =
        Run("Party", "  parts\n    - EndCutscenePart cutScene events:Pause\n");
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    ASSERT_TRUE(StepUntil([] { return Start::IsIn("Match3Scene"); }));
    party.SetStartDate(EventItem::GetCurrentTime() - 100);
    party.SetEndDate(EventItem::GetCurrentTime() - 10);
    EventController::Instance()->StartLocally("Party", 1000, 0);
    EXPECT_TRUE(party.Ended());
    EXPECT_FALSE(story::ActionManager::Plays());
    flow::SceneLoader::Instance()->LoadMainScene();
    ASSERT_TRUE(StepUntil([] { return story::ActionManager::Plays(); }));
    EXPECT_TRUE(StepUntil([] { return !story::ActionManager::Plays(); }));
}

// There nobody could leave while it plays, and nothing that is won would be saved.
TEST_F(EventWindows, TellTheirEndBeforeALevelOrAfterItButNeverThere) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    Add("Pause", "QuestObject\n  stage\n    - action\n      - PauseNode Duration 1\n");
    const std::string parts = "  parts\n    - EndCutscenePart cutScene events:Pause\n";
    SpecialEventItem& first = Run("First", parts);
    SpecialEventItem& second = Run("Second", parts);
    auto plays = [] { return story::ActionManager::Plays(); };
    auto isInLevel = [] { return Start::IsIn("Match3Scene"); };
    EventController::Instance()->EndNow(first);
    flow::SceneLoader::Instance()->TryStartMatch3(false);
    EXPECT_TRUE(plays());
    game.Wait(5);
    EXPECT_FALSE(plays() || isInLevel());

    flow::SceneLoader::Instance()->TryStartMatch3(false);
    EventController::Instance()->EndNow(second);
    EXPECT_FALSE(isInLevel());  // but on the way
    ASSERT_TRUE(StepUntil(isInLevel));
    EXPECT_FALSE(plays());
    flow::SceneLoader::Instance()->LoadMainScene();
    EXPECT_TRUE(StepUntil(plays));
}

}  // namespace events
