#include "tools/selfplay/Match3Test.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/hud/UIMatch3Window.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "levelscreen/windows/UITaskPanelWindow.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "tools/autoplayer/Bot.h"
#include "tools/autoplayer/LevelWalk.h"
#include "tools/selfplay/EventPlayer.h"
#include "tools/selfplay/StoryPlayer.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using flow::SceneLoader;
using game::GameController;
using match3::SessionAssistant;

FIELDS(Match3Test, initialData)

// --- from the park into a level

void Match3Test::OnInit() {
    BaseTest::OnInit();
    if (initialData.level >= 1) {
        LevelWalk::Reach(initialData.type, initialData.key, initialData.level);
    }
    GameController::OnSceneLoaded.Remove(this, &Match3Test::OnSceneLoaded);
    GameController::OnSceneLoaded.Add(this, &Match3Test::OnSceneLoaded);
    // During the game's start the park is told later, when its loading screen is gone.
    SceneLoader* scenes = SceneLoader::Instance();
    if (scenes && SceneLoader::IsMainScene() && !scenes->SceneLoadingScreenOpened()) {
        OnSceneLoaded(SceneLoader::MainSceneSettings()->sceneName);
    }
}

void Match3Test::OnSceneLoaded(std::string name) {
    if (!m_IsReady) {
        return;
    }
    m_InLevel = !SceneLoader::IsMainScene(name);
    m_TryStartLevel = false;
    if (!m_InLevel) {
        m_MayOpenJournal = true;
        m_MayVisitEvent = true;
        if (story::ActionManager::Plays()) {
            story::ActionManager::Instance()->AddOnFinishCallback(
                engine::IfAlive(this, &Match3Test::StartMatch3));
        } else {
            StartMatch3();
        }
    }
}

void Match3Test::StartMatch3() {
    m_TryStartLevel =
        ui::UIMainController::Instance()->GetLastWindow() || story::ActionManager::Plays();
    if (m_TryStartLevel) {
        return;
    }
    game::Lives& lives = *game::Lives::Instance();
    if (lives.GetHearts() == 0) {
        lives.RefillHearts();  // nobody is there to wait for the next one
    }
    if (std::exchange(m_MayOpenJournal, false) && StoryPlayer::HasAnything()) {
        m_TryStartLevel = true;
        m_MayPressJournal = true;
        ui::Window<journal::UIQuestJournalWindow>()->OpenWindow();
        return;
    }
    if (std::exchange(m_MayVisitEvent, false) && EventPlayer::TapIcon()) {
        m_TryStartLevel = true;
        return;
    }
    BeginLineAgainAtItsEnd();
    game::Place::ToLevel(game::LevelLines::Instance()->Next(initialData.type, initialData.key));
    m_CurrentTime = 0;
}

void Match3Test::BeginLineAgainAtItsEnd() {
    int next = game::LevelLines::Instance()->GetMatch3Level(initialData.key, initialData.type);
    if (core::Settings::Get<settings::GameSettings>().IsBeyondLast(initialData.type,
                                                                   initialData.key, next)) {
        LevelWalk::Reach(initialData.type, initialData.key, std::max(initialData.level, 1));
    }
}

// --- and back

void Match3Test::SoftCloseInGameWindow(ui::UIBaseWindow& window) {
    if (auto* journal = dynamic_cast<journal::UIQuestJournalWindow*>(&window)) {
        if (std::exchange(m_MayPressJournal, false)) {
            m_LeavesJournal = StoryPlayer::PressAnything(*journal) == StoryPlayer::Pressed::Leads;
        }
        if (m_LeavesJournal) {
            return;
        }
    } else {
        m_LeavesJournal = false;  // this came instead, and says why
    }
    if (Press<levelscreen::UIMatch3TaskWindow>(window,
                                               &levelscreen::UIMatch3TaskWindow::StartLevel)) {
        m_TryStartLevel = false;
        m_CurrentTime = 0;
    } else if (!EventPlayer::TakeReward(window) && !EventPlayer::PressPlay(window)) {
        BaseTest::SoftCloseInGameWindow(window);
    }
}

void Match3Test::SoftCloseInMatch3Window(ui::UIBaseWindow& window) {
    using levelscreen::HUDController;
    Press<levelscreen::UILevelCompleteWindow>(
        window, &levelscreen::UILevelCompleteWindow::ButtonContinueAction);
    Press<levelscreen::UITaskPanelWindow>(window, &levelscreen::UITaskPanelWindow::OnTapAction);
    Press<levelscreen::UITryLevelAgainWindow>(
        window, &levelscreen::UITryLevelAgainWindow::ButtonRetryAction);
    if (dynamic_cast<levelscreen::UIMatch3Window*>(&window) && HUDController::HasInstance()) {
        HUDController::Instance()->OnSkipEndButtonClick();
    }
}

// The level takes too long, or nothing leads out of the park.
void Match3Test::DoNext() {
    if (!m_InLevel) {
        const ui::UIBaseWindow* open = ui::UIMainController::Instance()->GetTopWindow();
        engine::Log::Error("[SelfPlay] Nothing goes on in the park; on top lies {0}, {1}",
                           open ? open->nameId : "nothing",
                           story::ActionManager::Plays() ? "and a scene plays" : "no scene plays");
    }
    if (m_LeavesJournal && !m_InLevel) {  // it was held up
        m_LeavesJournal = false;
        ui::Window<journal::UIQuestJournalWindow>()->CloseWindow();
    }
    if (!m_InLevel || SceneLoader::Instance()->SceneLoadingScreenOpened()) {
        return;
    }
    constexpr int Patience = 3;  // then it is won at once, so that the others have their turn
    if (++m_BrokenOff % Patience != 0 || !SessionAssistant::Logic()) {
        match3::QuitMatch3Level();
    } else {
        SessionAssistant::SetMovesCount(0);
        SessionAssistant::Logic()->ForceFinish();
    }
}

// --- on the board

static bool IsPlayersTurn() {
    return SessionAssistant::HasMain() && SessionAssistant::inputLock == 0 &&
           SessionAssistant::CanIMatch() && SessionAssistant::CanIWaitAndShow();
}

static void KeepMovesAndTimeFromRunningOut() {
    constexpr int Moves = 10;
    constexpr float Seconds = 10;
    if (SessionAssistant::MovesCount() <= 1) {
        SessionAssistant::SetMovesCount(Moves);
    }
    if (SessionAssistant::Logic()->IsTimerSession()) {
        SessionAssistant::SetTimeLeft(std::max(SessionAssistant::TimeLeft(), Seconds));
    }
}

void Match3Test::OnUpdate() {
    if (m_TryStartLevel) {
        StartMatch3();
    }
    if (!m_InLevel || !IsPlayersTurn()) {
        return;
    }
    KeepMovesAndTimeFromRunningOut();
    auto& bot = SessionAssistant::Main().Object().GetOrAdd<Bot>();
    if (!SessionAssistant::Logic()->IsComplete() && !bot.IsWorking()) {
        constexpr float BlastsAreEnoughFor = 60;  // whales, for one, want to be matched
        bot.choice = m_CurrentTime > BlastsAreEnoughFor ? Bot::Choice::Best : Bot::Choice::Blasts;
        bot.Help(1);
    }
}

}  // namespace tools
