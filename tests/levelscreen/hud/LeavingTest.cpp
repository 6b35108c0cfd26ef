#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "levelscreen/hud/UIMatch3SettingsPanel.h"
#include "levelscreen/hud/UIMatch3Window.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/tasks/CoreTaskLogic.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace levelscreen {

using match3::SessionAssistant;

// Hears when the player is to be asked whether to leave.
class QuitListener : public match3::CoreTaskLogic {
public:
    int questions = 0;
    void QuitLevel() override { ++questions; }
};

class LeavingLevel : public DrawnLevel {
protected:
    LeavingLevel() {
        match3::EventManager::AddHandler(&listener);
        game::LevelLines::Instance()->Match3Entered(true);
    }
    ~LeavingLevel() override { match3::EventManager::RemoveHandler(&listener); }

    void ClickLeave() { Hud().Object().Find<UIMatch3SettingsPanel>()->OnButtonCloseMatch3Click(); }
    void PressLeave() {
        ClickLeave();
        Wait(0.4f);
        EXPECT_TRUE(game::LevelLines::Instance()->IsMatch3Entered())
            << "the board must rest for half a second";
        Wait(3);
    }

    void PressBack() { Hud().Object().Get<UIMatch3Window>()->TryCloseWindowByEscapeButton(); }

    QuitListener listener;
};

TEST_F(LeavingLevel, NeedsNoQuestionBeforeTheFirstMove) {
    PressLeave();
    EXPECT_FALSE(game::LevelLines::Instance()->IsMatch3Entered());
    EXPECT_EQ(listener.questions, 0);
}

TEST_F(LeavingLevel, AsksOnceAMoveWasMade) {
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    Wait(0.1f);
    PressLeave();
    EXPECT_TRUE(game::LevelLines::Instance()->IsMatch3Entered());
    EXPECT_EQ(listener.questions, 1);
    EXPECT_FALSE(SessionAssistant::IsPlaying());
}

TEST_F(LeavingLevel, IsDroppedWhenTheLastMoveHasLostTheLevel) {
    SessionAssistant::SetMovesCount(0);
    PressLeave();
    EXPECT_EQ(listener.questions, 0);
}

TEST_F(LeavingLevel, WorksWithTheBackKeyUnlessABoosterIsInTheHand) {
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    game::Boosters::Instance()->AddBooster(core::BoosterType::Hammer, 1);
    Hud().PauseButton->SetOn(true);
    Hud().hammerButton->OnButtonClickAction();
    EXPECT_FALSE(Hud().PauseButton->IsOn()) << "its \"Leave\" would do nothing";
    match3::BusyHold lock = SessionAssistant::inputLock.Take("the test");
    Wait(0.1f);
    lock.Release();
    Wait(0.1f);
    PressBack();
    Wait(3);
    EXPECT_EQ(listener.questions, 0);
    Hud().hammerButton->OnButtonClickAction();
    PressBack();
    Wait(3);
    EXPECT_EQ(listener.questions, 1);
}

// Leaving would cost a life.
TEST_F(LeavingLevel, IsDroppedWhenACascadeWinsTheLevel) {
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
    Wait(0.1f);
    PressBack();
    Wait(0.1f);
    SessionAssistant::Logic()->ForceFinish();
    Wait(3);
    EXPECT_EQ(listener.questions, 0);
}

// As when no shuffle helps the board that the player wants to leave.
TEST_F(LeavingLevel, IsForgottenWithTheLevelThatEndsMeanwhile) {
    ClickLeave();
    Wait(0.1f);
    ASSERT_GT(SessionAssistant::inputLock, 0) << "the player is leaving";
    SessionAssistant::Main().EndSession();
    ASSERT_TRUE(match3::LevelLoadController::LoadCurrLevel());
    Wait(3);
    EXPECT_TRUE(SessionAssistant::IsPlaying()) << "the next try goes on";
    EXPECT_TRUE(game::LevelLines::Instance()->IsMatch3Entered());
}

}  // namespace levelscreen
