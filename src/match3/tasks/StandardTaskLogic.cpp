#include "match3/tasks/StandardTaskLogic.h"

#include <algorithm>

#include "core/game/GameController.h"
#include "engine/base/Format.h"
#include "match3/board/Show.h"
#include "match3/hud/HUDController.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/view/AudioAssistant.h"
#include "match3/view/FieldCamera.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

FIELDS(StandardTaskLogic)

constexpr int CoinsSlot = 12;  // of the goal panel, in the end

static ui::UIBaseWindow* FindWindow(const std::string& name) {
    ui::UIMainController* windows = ui::UIMainController::Instance();
    return windows && windows->HasWindow(name) ? windows->GetWindow(name) : nullptr;
}

static int CountCoins(const std::vector<LevelReward>& rewards) {
    auto coins = std::ranges::find(rewards, core::SoftCurrencyType::Coins, &LevelReward::type);
    return coins == rewards.end() ? 0 : coins->count;
}

// --- it begins

void StandardTaskLogic::StartLevel() {
    HUDController::RefreshBoosterButton();
}

engine::Routine StandardTaskLogic::LevelSetupRoutine() {
    // Awaits UITaskPanelWindow: HUDController's ShowTaskPanel(CurrentLevel).
    LevelLoadController::LoadLevelBalance();
    const LevelBalance* balance = LevelLoadController::CurrLevelBalance();
    int look = balance ? balance->complexity : 0;
    engine::Ref<ui::UIBaseWindow> panel =
        FindWindow(look == 0 ? "TaskPanel" : engine::Format("TaskPanel{0}", look));
    co_await engine::While([panel] {
        return panel && (panel->CurrentState == ui::WindowState::Open ||
                         panel->CurrentState == ui::WindowState::OpenAnimation);
    });
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    } else {
        SessionAssistant::SetFieldShown(true);
    }
    HUDController::ShowHUD();
}

// --- it is won

void StandardTaskLogic::SendRewardsBeforeConvert(const std::vector<LevelReward>& rewards) {
    coinsBeforeConvert = CountCoins(rewards);
    HUDController::ResetProgress();
    HUDController::AddSlotToCollectPanel(CoinsSlot);
    HUDController::SetCollectPanelSlotData(CoinsSlot, coinsBeforeConvert);
}

void StandardTaskLogic::AddCollectItem(int slotId, int count) {
    if (count % 2 == 0 && !SessionAssistant::Logic()->IsSkipped()) {
        Show::Sound("CoinsAdd");
    }
    HUDController::SetCollectPanelSlotData(slotId, count);
}

void StandardTaskLogic::SendRewardsAfterConvert(const std::vector<LevelReward>& rewards) {
    coinsAfterConvert = CountCoins(rewards);
}

engine::Routine StandardTaskLogic::FinishLevelRoutine() {
    const std::vector<LevelReward> rewards = SessionAssistant::Logic()->Rewards();
    AudioAssistant::ShotWithFadeMusic("YouWin", 0.5f, 0.5f, 0);
    AudioAssistant::PlayMusic("Menu");
    // Awaits Match3AnalyiticsController: OnGetCurrency(rewards), EndMatch3(completed, not left).
    // Awaits Achievements: LevelComleted(the player's level).
    // Awaits SocialServices: PostLevelToLeaderBoard(the player's level).
    // Awaits TrainingController: for a level of the type Training
    // TryIncreaseCurrentTrainingItemProgress().
    // Awaits BuildManager: for one of the type Business TryIncreaseCurrentBusinessItemProgress().
    // Awaits UILevelCompleteWindow: give it the rewards, bonus1count = coinsBeforeConvert,
    // bonus2count = coinsAfterConvert - coinsBeforeConvert and timerLevel.
    if (ui::UIBaseWindow* window = FindWindow("LevelComplete")) {
        window->OpenWindow();
    } else {
        LevelLoadController::PlayNext(rewards);
    }
    co_return;
}

// --- it is lost

static void OpenOrPlayAgain(const std::string& name) {
    // Awaits UIOutOfMovesWindow: give it CollectLevelLogic's GetMainTaskList() and FailsCount().
    // Awaits UITimeUpWindow: the same.
    // Awaits UILizardRunAwayWindow: the same.
    if (ui::UIBaseWindow* window = FindWindow(name)) {
        window->OpenWindow();
    } else {
        LevelLoadController::PlayAgain();
    }
}

engine::Routine StandardTaskLogic::NoMovesRoutine() {
    OpenOrPlayAgain("OutOfMoves");
    co_return;
}

engine::Routine StandardTaskLogic::NoTimeRoutine() {
    OpenOrPlayAgain("TimeUp");
    co_return;
}

engine::Routine StandardTaskLogic::LizzardRunAwayRoutine() {
    OpenOrPlayAgain("LizardRunAway");
    co_return;
}

// No shuffle gives the board a move.
engine::Routine StandardTaskLogic::UnshuffleFinishLevelRoutine() {
    // Awaits Match3AnalyiticsController: EndMatch3(not completed, left).
    core::GameController* game = core::GameController::Instance();
    if (game) {
        game->TrySubstractHeart();
    }
    SessionAssistant::Main().EndSession();
    if (game && game->GetHearts() < 1) {
        EventManager::Notify<ILooseLevelEventHandler>([](auto& handler) { handler.LooseLevel(); });
        game->QuitMatch3Level();
    } else {
        OpenOrPlayAgain("TryLevelAgain");
    }
    co_return;
}

void StandardTaskLogic::QuitLevel() {
    if (ui::UIBaseWindow* window = FindWindow("QuitMatch3PopUp")) {
        // Awaits UIQuitMatch3Window: empty its TaskItemsContainer, then SetData(main goals).
        window->OpenWindow();
        if (FieldCamera* camera = FieldCamera::Instance()) {
            camera->HideField();
        }
    }
}

void StandardTaskLogic::Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) {
    if (tryAgain) {
        tryAgain();
    }
}

// --- what the HUD shows

// Awaits UIExplosionChainPopupTween: take ExplosiveChainEnd() and have HUDController show it.

void StandardTaskLogic::UseBooster(BoosterType, int, Slot*) {
    // Awaits Achievements: TrackUseBooster(type); DynamiteAndLightning counts as Dynamite, then
    // as Lightning.
}

void StandardTaskLogic::OnChange(EnergyBottle& bottle) {
    HUDController::SetScore(bottle.Liquid() / bottle.MaxLiquid());
}

void StandardTaskLogic::OnFill(EnergyBottle&) {
    Show::Sound("FlaskFill");
}

void StandardTaskLogic::OnStartFilling(EnergyBottle&) {
    filling = SessionAssistant::processing.Take("bottle");
}

void StandardTaskLogic::OnFinishFilling(EnergyBottle&) {
    filling.Release();
}

}  // namespace match3
