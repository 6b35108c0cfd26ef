#include "tests/levelscreen/hud/DrawnLevel.h"

#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "levelscreen/hud/UIBoosterElement.h"
#include "match3/events/Handlers.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace levelscreen {

TEST(HudTexts, TellTimesAsTheirPlaceNeedsThem) {
    EXPECT_EQ(UILevelProgressPanel::ToTimerFormat(125.7f), "02:05");
    EXPECT_EQ(UILevelProgressPanel::ToTimerFormat(6000), "100:00");
    EXPECT_EQ(core::DateTimeUtils::GetClockText(59), "00:59");
    EXPECT_EQ(core::DateTimeUtils::GetClockText(3600), "01:00:00");
    EXPECT_EQ(core::DateTimeUtils::GetClockText(25 * 3600 + 600), "25:10:00");
    EXPECT_EQ(core::DateTimeUtils::GetClockText(-5), "00:00");
    EXPECT_EQ(UIBoosterElement::TimeText(90), "01:30");
    EXPECT_EQ(UIBoosterElement::TimeText(26 * 3600), "26:00:00");
}

TEST(LevelPanel, RemembersALevelThatNobodyLooksAt) {
    HUDController::ResetToInitialState();
    HUDController::SetMovesCount(12);
    HUDController::AddSlotToCollectPanel(1, 10);
    HUDController::AddSlotToCollectPanel(6, 2);
    HUDController::SetCollectPanelSlotData(1, 4, 10);
    HUDController::SetCollectPanelSlotData(99, 4, 10);

    EXPECT_EQ(HUDController::GetMovesCount(), 12);
    EXPECT_EQ(match3::LevelPanel::FindGoal(1)->count, 4);
    EXPECT_LT(HUDController::GetCollectPanelSlotPos(1)->x,
              HUDController::GetCollectPanelSlotPos(6)->x);
    EXPECT_FALSE(HUDController::GetCollectPanelSlotPos(99));

    HUDController::ResetToInitialState();
    EXPECT_EQ(HUDController::GetMovesCount(), 0);
    EXPECT_FALSE(HUDController::GetCollectPanelSlotPos(1));
}

TEST_F(DrawnLevel, WarnsWhenFewMovesAreLeft) {
    HUDController::SetMovesCount(6);
    EXPECT_FALSE(Hud().ProgressPanel->AlertsGlow->IsActive());
    HUDController::SetMovesCount(5);
    EXPECT_TRUE(Hud().ProgressPanel->AlertsGlow->IsActive());
    EXPECT_EQ(Hud().ProgressPanel->MovesCountLabel->text, "5");
}

TEST_F(DrawnLevel, CountsGoalsDownToATick) {
    HUDController::ResetProgress();
    HUDController::AddSlotToCollectPanel(1, 10);
    UICollectTaskInfo& apples = *Hud().ProgressPanel->GetSlot(1);
    EXPECT_EQ(apples.Icon->picture, "match3:pieces/apple");

    HUDController::SetCollectPanelSlotData(1, 3, 10);
    EXPECT_EQ(apples.Counter->text, "7");
    EXPECT_FALSE(apples.CompleteIcon->Object().IsActive());

    HUDController::SetCollectPanelSlotData(1, 10, 10);
    EXPECT_TRUE(apples.CompleteIcon->Object().IsActive());
    EXPECT_FALSE(apples.Counter->Object().IsActive());

    HUDController::SetCollectPanelSlotData(1, 10, 12);  // the next part of the level wants more
    EXPECT_FALSE(apples.CompleteIcon->Object().IsActive());
    EXPECT_TRUE(apples.Counter->Object().IsActive());
}

// Rules that wait for a flight use the one place, its picture flies to the other.
TEST_F(DrawnLevel, ShowsGoalsWhereTheRulesBelieveThem) {
    HUDController::ResetProgress();
    for (int goals = 1; goals <= 5; ++goals) {
        HUDController::AddSlotToCollectPanel(goals, 10);
        for (int id = 1; id <= goals; ++id) {
            engine::Vec3 shown = match3::Show::PlaceOf(match3::Show::Part::Goal, id);
            engine::Vec3 told = *HUDController::GetCollectPanelSlotPos(id);
            EXPECT_LT((shown - told).Length(), 0.3f) << id << " of " << goals;
        }
    }
}

// Somebody may tap the goals away and come to the next level at once.
TEST_F(DrawnLevel, ShowsTheGoalsOfEachLevelAsLong) {
    auto& panel = *ui::UIMainController::Instance()->GetWindow<UITaskPanelWindow>("TaskPanel");
    Hud().ShowTaskPanel(1);
    Wait(panel.autoHideDelay / 2);
    panel.OnTapAction();
    Wait(0.5f);
    Hud().ShowTaskPanel(2);
    Wait(panel.autoHideDelay - 0.5f);
    EXPECT_TRUE(panel.IsWindowVisible());
    Wait(1.5f);
    EXPECT_FALSE(panel.IsWindowVisible());
    EXPECT_TRUE(Hud().hud);
}

// The animal beside the board greets the player each time.
TEST_F(DrawnLevel, ComesOnceWhenTheGoalsHaveBeenRead) {
    struct Greeter : engine::Referable, match3::IHudEventHandler {
        Greeter() { match3::EventManager::AddHandler(this); }
        void ShowHUD() override { ++greetings; }
        int greetings = 0;
    } greeter;
    core::InvokeHelper::Invoke(match3::LevelLoadController::LevelSetupRoutine());
    Wait(0.5f);
    EXPECT_EQ(greeter.greetings, 0);
    HUDController::HideTaskPanel();
    Wait(2);
    EXPECT_EQ(greeter.greetings, 1);
}

TEST_F(DrawnLevel, LocksItsButtonsWhileThePlayerMustWait) {
    EXPECT_TRUE(Hud().QuitButton->interactable);
    {
        match3::BusyHold lock = match3::SessionAssistant::inputLock.Take("the test");
        world.Step();
        EXPECT_FALSE(Hud().QuitButton->interactable);
        EXPECT_FALSE(Hud().hammerButton->button->interactable);
    }
    world.Step();
    EXPECT_TRUE(Hud().QuitButton->interactable);
    EXPECT_TRUE(Hud().hammerButton->button->interactable);
}

TEST_F(DrawnLevel, KeepsBoostersBackThatThePlayerHasNotReached) {
    Game().GetProgress().Match3Level = 8;  // only the hammer can be used
    HUDController::EnableButtons();
    EXPECT_FALSE(Hud().hammerButton->lockedButtonPref->IsActive());
    EXPECT_TRUE(Hud().gloveButton->lockedButtonPref->IsActive());
    EXPECT_FALSE(Hud().gloveButton->plusIcon->IsActive());
}

}  // namespace levelscreen
