#include "tools/selfplay/BaseTest.h"

#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "game/GameController.h"
#include "journal/UIQuestJournalWindow.h"
#include "levelscreen/hud/UIMatch3Window.h"
#include "levelscreen/lessons/FUEController.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "levelscreen/windows/UITaskPanelWindow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

using game::GameController;
using match3::SessionAssistant;

FIELDS(BaseTest, autostart, timeScale, timeToMoveNext)
METHODS(BaseTest, DoStart, Init)

// --- start

void BaseTest::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
}

void BaseTest::WhenEnabled() {
    GameController::OnGameReady.Add(this, &BaseTest::OnGameReady);
}

void BaseTest::WhenDisabled() {
    GameController::OnGameReady.Remove(this, &BaseTest::OnGameReady);
}

void BaseTest::OnGameReady() {
    m_IsReady = autostart;
    if (autostart) {
        OnInit();
    }
}

void BaseTest::DoStart() {
    m_IsReady = true;
    autostart = true;
    OnInit();
}

void BaseTest::OnInit() {
    engine::Time::SetScale(timeScale);
}

// --- while it plays

void BaseTest::EachLateStep() {
    if (!m_IsReady) {
        return;
    }
    levelscreen::FUEController::Skip();
    m_CurrentTime += engine::Time::Delta();
    if (m_CurrentTime > timeToMoveNext) {
        m_CurrentTime = 0;
        DoNext();
        return;
    }
    SoftCloseWindow(ui::UIMainController::Instance()->GetTopWindow());
    OnUpdate();
}

void BaseTest::SoftCloseWindow(ui::UIBaseWindow* window) {
    if (window && window->IsWindowCompletelyOpen()) {
        SoftCloseInGameWindow(*window);
        SoftCloseInMatch3Window(*window);
    }
}

// Any answer is fine, and now and then the rest is skipped.
static void TalkAlong(story::UICharacterDialogueWindow& talk) {
    std::vector<story::UIChoiceDialogueButton*> answers;
    for (story::UIChoiceDialogueButton* answer : talk.choiceButtons) {
        if (answer->Object().IsActive()) {
            answers.push_back(answer);
        }
    }
    constexpr int TapsUntilBored = 40;
    engine::Random& mood = engine::Random::Decoration();
    if (answers.empty() && mood.Range(0, TapsUntilBored) == 0) {
        talk.OnSkipButtonClick();
    } else if (answers.empty()) {
        talk.AcceptButtonClick();
    } else {
        mood.Pick(answers)->Choose();
    }
}

void BaseTest::SoftCloseInGameWindow(ui::UIBaseWindow& window) {
    Press<tutorials::UIGameFUEWindow>(window, &ui::UIBaseWindow::CloseWindow);
    if (auto* talk = dynamic_cast<story::UICharacterDialogueWindow*>(&window)) {
        TalkAlong(*talk);
        return;
    }
    if (auto* looks = dynamic_cast<shop::UICustomizeBuildingWindow*>(&window)) {
        looks->OnAcceptButtonClick();
        return;
    }
    Press<ui::UIPopupWindow>(window, &ui::UIPopupWindow::ClosePopupAccepted);
    Press<journal::UIQuestJournalWindow>(window, &ui::UIBaseWindow::CloseWindow);
}

// Whoever didn't come for the levels has them won at once.
void BaseTest::SoftCloseInMatch3Window(ui::UIBaseWindow& window) {
    if (dynamic_cast<levelscreen::UIMatch3Window*>(&window) && SessionAssistant::Logic()) {
        SessionAssistant::SetMovesCount(0);
        SessionAssistant::Logic()->ForceFinish();
    }
    Press<levelscreen::UILevelCompleteWindow>(
        window, &levelscreen::UILevelCompleteWindow::ButtonContinueAction);
    Press<levelscreen::UITaskPanelWindow>(window, &levelscreen::UITaskPanelWindow::OnTapAction);
}

}  // namespace tools
