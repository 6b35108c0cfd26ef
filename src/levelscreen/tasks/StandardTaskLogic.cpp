/*
 * Leads an ordinary level from its setup to its end. Setup shows the tasks and then the field; a
 * win counts the coins before and after the conversion, and the finish hands the result to the
 * window. No moves, no time and the lizard's escape pass through OpenOrPlayAgain, which opens the
 * fitting window or starts the level again. The two coin counts and the bottle's hold are the
 * state kept between calls; the camera and the windows are looked up where they are needed, and
 * may be absent.
 */
#include "levelscreen/tasks/StandardTaskLogic.h"

#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/FindIn.h"
#include "game/achievements/Achievements.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/LostAttempt.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "levelscreen/windows/UILizardRunAwayWindow.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "levelscreen/windows/UIOutOfMovesWindow.h"
#include "levelscreen/windows/UIQuitMatch3Window.h"
#include "levelscreen/windows/UITimeUpWindow.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/SessionAssistant.h"
#include "park/stalls/BuildManager.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using match3::Constants;
using match3::EnergyBottle;
using match3::LevelLoadController;
using match3::SessionAssistant;

FIELDS(StandardTaskLogic)

static const match3::TaskLogicStep standard(match3::TaskLogic::Standard,
                                            [](SessionAssistant& session) {
                                                session.AddTaskLogic<StandardTaskLogic>();
                                            });

using Windows = core::UIConstants;

static int CountCoins(const std::vector<settings::LevelReward>& rewards) {
    auto* coins =
        engine::FindIn(rewards, core::SoftCurrencyType::Coins, &settings::LevelReward::type);
    // The count of one entry, not a sum over several; rewards without coins give 0.
    return coins ? coins->count : 0;
}

// --- it begins

void StandardTaskLogic::StartLevel() {
    HUDController::RefreshBoosterButton();
}

// The panel passes while the board comes.
static engine::Routine HideAfterGlance(engine::Ref<ui::UIBaseWindow> panel) {
    // A panel that has gone ends the wait too, else the routine would wait for a window that can
    // no longer open.
    co_await engine::Until([panel] { return !panel || panel->IsWindowCompletelyOpen(); });
    co_await engine::Seconds(0.2);
    HUDController::HideTaskPanel();
}

engine::Routine StandardTaskLogic::LevelSetupRoutine() {
    if (HUDController* hud = HUDController::Instance()) {
        hud->ShowTaskPanel(LevelLoadController::CurrentLevel);
    }
    engine::Ref<ui::UIBaseWindow> panel = ui::UIMainController::FindWindow(
        LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_PANEL));
    // A level whose tasks were shown before gets only a glance at them: the hiding runs beside the
    // setup, which goes on to the field at once. The first time, setup waits here until the panel
    // is closed or gone.
    if (panel && UIMatch3TaskWindow::HasShown(SessionAssistant::Level())) {
        core::InvokeHelper::Invoke(HideAfterGlance(panel));
    } else {
        co_await engine::While([panel] { return panel && panel->IsWindowVisible(); });
    }
    // The camera brings the field in; without one nobody would report it as shown, so the session
    // is told directly.
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    } else {
        SessionAssistant::SetFieldShown(true);
    }
    if (!panel) {  // else the HUD has taken its place
        HUDController::ShowHUD();
    }
}

// --- it is won

void StandardTaskLogic::SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) {
    // Must be stored before the moves are converted, since FinishLevelRoutine takes the gain from
    // the difference of the two counts.
    coinsBeforeConvert = CountCoins(rewards);
    HUDController::ResetProgress();
    HUDController::AddSlotToCollectPanel(match3::CoinsSlot);
    HUDController::SetCollectPanelSlotData(match3::CoinsSlot, coinsBeforeConvert);
}

void StandardTaskLogic::AddCollectItem(int slotId, int count) {
    // Only even counts sound, so counting from 1 to 6 is heard three times, at 2, 4 and 6. A
    // skipped ending stays silent, but the slot still gets its number.
    if (count % 2 == 0 && !SessionAssistant::Logic()->IsSkipped()) {
        match3::Show::Sound(Constants::COINS_ADD_SOUND);
    }
    HUDController::SetCollectPanelSlotData(slotId, count);
}

void StandardTaskLogic::SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) {
    coinsAfterConvert = CountCoins(rewards);
}

engine::Routine StandardTaskLogic::FinishLevelRoutine() {
    const std::vector<settings::LevelReward> rewards = SessionAssistant::Logic()->Rewards();
    AudioAssistant::ShotWithFadeMusic(Constants::YOU_WIN_SOUND, 0.5f, 0.5f, 0);
    AudioAssistant::PlayMusic(Constants::MENU_MUSIC_SOUND);
    match3::Match3AnalyiticsController::WinMatch3(rewards);
    if (park::BuildManager* stalls = park::BuildManager::Instance()) {
        stalls->TryIncreaseCurrentBusinessItemProgress(LevelLoadController::Match3Type,
                                                       LevelLoadController::LevelKey);
    }
    OnLevelWon();
    if (auto* window = ui::Window<UILevelCompleteWindow>()) {
        // The window takes the earlier amount and the gain, not the total: with 50 coins before
        // and 80 after, it gets 50 and 30. Both Send methods have to run before this.
        window->SetData(rewards, coinsBeforeConvert, coinsAfterConvert - coinsBeforeConvert,
                        SessionAssistant::Logic()->IsTimerSession());
        window->OpenWindow();
    } else {
        LevelLoadController::PlayNext(rewards);
    }
    co_return;
}

// --- it is lost

// Offers to go on.
template <class Window>
static void OpenOrPlayAgain(const std::string& name) {
    Window* window = ui::UIMainController::FindWindow<Window>(name);
    // The cast gives null for a logic of another kind as well as for none. Such a level has no
    // task list to show, so it starts again just as if the window were missing.
    auto* logic = dynamic_cast<match3::CollectLevelLogic*>(SessionAssistant::Logic());
    if (window && logic) {
        window->SetData(logic->GetMainTaskList(), logic->FailsCount());
        window->OpenWindow();
    } else {
        LevelLoadController::PlayAgain();
    }
}

// Takes the name so that a derived logic can open its own window; that one has to be a
// UIOutOfMovesWindow too.
void StandardTaskLogic::OfferMoves(const std::string& window) {
    OpenOrPlayAgain<UIOutOfMovesWindow>(window);
}

engine::Routine StandardTaskLogic::NoMovesRoutine() {
    OfferMoves(Windows::WINDOW_OUT_OF_MOVES);
    co_return;
}

engine::Routine StandardTaskLogic::NoTimeRoutine() {
    OpenOrPlayAgain<UITimeUpWindow>(Windows::WINDOW_TIME_UP);
    co_return;
}

engine::Routine StandardTaskLogic::LizzardRunAwayRoutine() {
    OpenOrPlayAgain<UILizardRunAwayWindow>(Windows::WINDOW_LIZARD_RUN_AWAY);
    co_return;
}

// No shuffle gives the board a move.
engine::Routine StandardTaskLogic::UnshuffleFinishLevelRoutine() {
    // The attempt is closed as lost before another is offered, so the new one doesn't begin while
    // the old still counts.
    LostAttempt::End(LostAttempt::Left::Yes);
    LostAttempt::OfferAnother();
    co_return;
}

void StandardTaskLogic::QuitLevel() {
    AskWhetherToLeave(Windows::WINDOW_QUIT_MATCH3);
}

void StandardTaskLogic::AskWhetherToLeave(const std::string& name) {
    auto* window = ui::UIMainController::FindWindow<UIQuitMatch3Window>(name);
    auto* logic = dynamic_cast<match3::CollectLevelLogic*>(SessionAssistant::Logic());
    // Unlike OpenOrPlayAgain, this does nothing if the window or the logic is missing, and the
    // player stays in the level. The field is hidden only once the window is open, so the board
    // never goes without something to answer.
    if (window && logic) {
        window->SetData(logic->GetMainTaskList());
        window->OpenWindow();
        if (FieldCamera* camera = FieldCamera::Instance()) {
            camera->HideField();
        }
    }
}

void StandardTaskLogic::Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) {
    // An empty std::function throws when it is called, hence the test. The second callback is
    // ignored here, so an ordinary level can't be left this way.
    if (tryAgain) {
        tryAgain();
    }
}

// --- what the HUD shows

void StandardTaskLogic::ExplosiveChainEnd(engine::Vec3 place, int length) {
    HUDController::ShowExplosionChainPopup(place, length);
}

void StandardTaskLogic::UseBooster(core::BoosterType type, int, match3::Slot*) {
    using core::BoosterType;
    game::Achievements* achievements = game::Achievements::Instance();
    if (!achievements) {
        return;
    }
    // The double booster counts as one use of each of its two kinds, and not under its own type.
    if (type == BoosterType::DynamiteAndLightning) {
        achievements->TrackUseBooster(BoosterType::Dynamite);
        achievements->TrackUseBooster(BoosterType::Lightning);
    } else {
        achievements->TrackUseBooster(type);
    }
}

void StandardTaskLogic::OnChange(EnergyBottle& bottle) {
    HUDController::SetScore(bottle.Liquid() / bottle.MaxLiquid());
}

void StandardTaskLogic::OnFill(EnergyBottle&) {
    match3::Show::Sound(Constants::FLASK_FILL_SOUND);
}

void StandardTaskLogic::OnStartFilling(EnergyBottle&) {
    // The hold lasts from here until OnFinishFilling releases it, so the two calls have to come in
    // pairs.
    filling = SessionAssistant::processing.Take("bottle");
}

void StandardTaskLogic::OnFinishFilling(EnergyBottle&) {
    filling.Release();
}

}  // namespace levelscreen
