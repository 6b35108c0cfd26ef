#include "match3/hud/HUDController.h"

#include <algorithm>

#include "core/util/InvokeHelper.h"
#include "core/util/UIConstants.h"
#include "engine/base/Format.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/Sequence.h"
#include "game/GameController.h"
#include "mainscreen/UIComingSoonPopup.h"
#include "mainscreen/UIGameWindow.h"
#include "match3/board/FieldAssistant.h"
#include "match3/covers/Water.h"
#include "match3/events/Handlers.h"
#include "match3/hud/BoosterButton.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/view/FieldCamera.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using engine::Format;
using engine::Tween;
using game::GameController;
using ui::UIAnimationMode;

FIELDS(HUDController, currencyController, heartsCountTextElement, heartsTimerTextElement,
       heartsFullTextElement, infinityLivesIcon, timerUpdater, ShufflePopup, ProgressPanelTrans,
       EnergyPanelTrans, BoosterPanelTrans, SettingsPanelTrans, UserPanelTrans,
       BoughtBoosterPanelTrans, characterWin, characterLose, SkipEndButtonTrans, BoughtBoosterPanel,
       ProgressPanel, EnergyBarSlider, hammerButton, gloveButton, crossRocketButton, PauseButton,
       QuitButton, BlackCarpet, SpecialItemsRoot, ABGroupText, taskPanelAnimation, companions)
METHODS(HUDController, ShowComingSoon, OnSkipEndButtonClick, ShowWin, ShowLose, BlurSlots,
        UnblurSlots)

template <class Panel>
static void Slide(const engine::Ref<Panel>& panel, bool in,
                  UIAnimationMode mode = UIAnimationMode::Default) {
    if (!panel) {
        return;
    }
    if (in) {
        panel->ShowElement(mode);
    } else {
        panel->HideElement(mode);
    }
}

static void SlideAll(const std::vector<engine::Ref<ui::UITweenMoveAnimation>>& panels, bool in) {
    for (const auto& panel : panels) {
        Slide(panel, in);
    }
}

GameController* HUDController::Game() {
    return GameController::GameStarted() ? GameController::Instance() : nullptr;
}

// Without a game there is nobody from whom it could be locked.
static bool IsReached(BoosterType type) {
    GameController* game = HUDController::Game();
    return !game || !game->IsBoosterLocked(type);
}

// --- numbers

void HUDController::SetLevelNum(int level) {
    HudModel::level = level;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetLevelNum(level);
    }
}

void HUDController::SetMovesCount(int count) {
    constexpr int FewMoves = 5;
    HudModel::moves = count;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetMovesCount(count);
        Instance()->ProgressPanel->AlertsGlow->SetActive(count <= FewMoves);
    }
}

void HUDController::SetTimeLeft(float seconds) {
    HudModel::timeLeft = seconds;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetTimeLeft(seconds);
    }
}

void HUDController::SetTimeLimitMode(bool enabled) {
    HudModel::timed = enabled;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetTimeLimitMode(enabled);
    }
}

void HUDController::SetABGroupText(bool testBuild, bool abLevel, const std::string& groupId) {
    if (HasInstance() && Instance()->ABGroupText) {
        Instance()->ABGroupText->Object().SetActive(testBuild && abLevel);
        Instance()->ABGroupText->SetText(groupId);
    }
}

void HUDController::ShowMovesCountAnimation(int count) {
    if (HasInstance()) {
        Instance()->ProgressPanel->ShowAddMovesAnimation(count);
    }
}

// --- goals

static void ShowGoal(UICollectTaskInfo& slot, const HudModel::GoalSlot& goal) {
    if (goal.need) {
        slot.SetData(goal.count, *goal.need);
    } else {
        slot.SetData(goal.count);
    }
}

void HUDController::AddSlotToCollectPanel(int targetId, std::optional<int> need) {
    HudModel::GoalSlot* goal = HudModel::FindGoal(targetId);
    if (!goal) {
        goal = &HudModel::goals.emplace_back(targetId);
    }
    *goal = {targetId, 0, need};
    if (HasInstance()) {
        ShowGoal(*Instance()->ProgressPanel->AddSlot(targetId), *goal);
    }
}

void HUDController::SetCollectPanelSlotData(int targetId, int count, std::optional<int> need) {
    if (HudModel::GoalSlot* goal = HudModel::FindGoal(targetId)) {
        *goal = {targetId, count, need};
        UICollectTaskInfo* slot =
            HasInstance() ? Instance()->ProgressPanel->GetSlot(targetId) : nullptr;
        if (slot) {
            ShowGoal(*slot, *goal);
        }
    }
}

std::optional<engine::Vec3> HUDController::ShownSlotPos(int targetId) {
    UICollectTaskInfo* slot =
        HasInstance() ? Instance()->ProgressPanel->GetSlot(targetId) : nullptr;
    return slot ? std::optional(slot->GetPos()) : HudModel::PlaceOfGoal(targetId);
}

void HUDController::ResetProgress() {
    HudModel::goals.clear();
    if (HasInstance()) {
        Instance()->ProgressPanel->ResetAll();
    }
}

void HUDController::ResetToInitialState() {
    SetScore(0);
    SetLevelNum(0);
    HudModel::moves = 0;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetMovesCount(0);
    }
    ResetProgress();
}

void HUDController::SetScore(float fill) {
    HudModel::energy = fill;
    if (HasInstance() && Instance()->EnergyBarSlider) {
        Instance()->EnergyBarSlider->SetFilled(fill);
    }
}

EnergyBar* HUDController::GetEnergyBar() {
    return HasInstance() ? Instance()->EnergyBarSlider.Get() : nullptr;
}

engine::Vec3 HUDController::ShownEnergyPos() {
    EnergyBar* bar = GetEnergyBar();
    return bar ? bar->GetFlyTarget() : HudModel::PlaceOfEnergy;
}

// --- boosters that wait

void HUDController::AddBoughtBooster(BoosterType type) {
    if (HasInstance() && Instance()->BoughtBoosterPanel) {
        Instance()->BoughtBoosterPanel->Add(type);
    }
}

void HUDController::RemoveBoughtBooster(BoosterType type) {
    if (HasInstance() && Instance()->BoughtBoosterPanel) {
        Instance()->BoughtBoosterPanel->Remove(type);
    }
}

// --- panels

void HUDController::ShowHUD() {
    if (!HasInstance()) {
        return;
    }
    HUDController& it = *Instance();
    it.hud = true;
    EventManager::Notify<IHudEventHandler>([](auto& handler) { handler.ShowHUD(); });
    Slide(it.ProgressPanelTrans, true);
    ShowLightingButton();
    Slide(it.SettingsPanelTrans, true);
    ShowBoosterButton();
    SlideAll(it.companions, true);
    if (SessionAssistant::inputLock == 0) {
        EnableButtons();
    }
    if (it.BoughtBoosterPanel && it.BoughtBoosterPanel->IsReady()) {
        Slide(it.BoughtBoosterPanelTrans, true);
    }
}

void HUDController::HideHUD() {
    if (!HasInstance()) {
        return;
    }
    HUDController& it = *Instance();
    it.hud = false;
    SlideAll({it.ProgressPanelTrans, it.EnergyPanelTrans, it.SettingsPanelTrans,
              it.BoosterPanelTrans, it.BoughtBoosterPanelTrans},
             false);
    SlideAll(it.companions, false);
}

void HUDController::ShowInventory() {
    if (HasInstance()) {
        Instance()->inventory = true;
        Slide(Instance()->UserPanelTrans, true);
        Slide(Instance()->SettingsPanelTrans, true);
    }
}

void HUDController::HideInventory() {
    if (HasInstance()) {
        Instance()->inventory = false;
        Slide(Instance()->UserPanelTrans, false);
        Slide(Instance()->SettingsPanelTrans, false);
    }
}

void HUDController::ShowLightingButton() {
    if (HasInstance() && IsReached(BoosterType::OrangeLighting)) {
        Slide(Instance()->EnergyPanelTrans, true);
    }
}

void HUDController::HideLightingButton() {
    if (HasInstance()) {
        Slide(Instance()->EnergyPanelTrans, false);
    }
}

void HUDController::ShowBoosterButton() {
    if (HasInstance() && IsReached(BoosterType::Hammer)) {
        Slide(Instance()->BoosterPanelTrans, true);
    }
}

void HUDController::HideBoosterButton() {
    if (HasInstance()) {
        Slide(Instance()->BoosterPanelTrans, false);
    }
}

void HUDController::ShowSkipEndButton() {
    bool isWanted =
        !GameController::HasInstance() || game::ResourceManager::GetGameSettings().skipEndButton;
    if (HasInstance() && isWanted) {
        Slide(Instance()->SkipEndButtonTrans, true);
    }
}

void HUDController::HideSkipEndButton() {
    if (HasInstance()) {
        Slide(Instance()->SkipEndButtonTrans, false);
    }
}

void HUDController::OnSkipEndButtonClick() {
    if (SkipEndButtonTrans->isElementShown) {
        HideSkipEndButton();
        EventManager::Notify<ISkipRewardEventHandler>(
            [](auto& handler) { handler.OnSkipReward(); });
    }
}

void HUDController::ShowAlice(bool happy) {
    if (HasInstance()) {
        Slide(happy ? Instance()->characterWin : Instance()->characterLose, true);
    }
}

void HUDController::HideAlice(bool happy) {
    if (HasInstance()) {
        Slide(happy ? Instance()->characterWin : Instance()->characterLose, false);
    }
}

void HUDController::HideAllAlice() {
    HideAlice(true);
    HideAlice(false);
}

void HUDController::HideAliceImmediately() {
    if (HasInstance()) {
        Slide(Instance()->characterWin, false, UIAnimationMode::Immediate);
        Slide(Instance()->characterLose, false, UIAnimationMode::Immediate);
    }
}

// --- buttons

static std::vector<BoosterButton*> BoosterButtons() {
    std::vector<BoosterButton*> all;
    if (HUDController* hud = HUDController::Instance()) {
        for (const auto& button : {hud->hammerButton, hud->crossRocketButton, hud->gloveButton}) {
            if (button) {
                all.push_back(button);
            }
        }
    }
    return all;
}

void HUDController::DisableButtons() {
    if (HasInstance()) {
        Instance()->PauseButton->SetOn(false);
        Instance()->PauseButton->interactable = false;
        Instance()->QuitButton->interactable = false;
        DisableBoosterButton();
    }
}

void HUDController::EnableButtons() {
    if (HasInstance()) {
        Instance()->PauseButton->interactable = true;
        Instance()->QuitButton->interactable = true;
        EnableBoosterButton();
    }
}

void HUDController::DisableBoosterButton() {
    for (BoosterButton* booster : BoosterButtons()) {
        booster->button->interactable = false;
    }
}

void HUDController::EnableBoosterButton() {
    for (BoosterButton* booster : BoosterButtons()) {
        booster->SetInteractable(IsReached(booster->Kind()));
    }
}

void HUDController::RefreshBoosterButton() {
    for (BoosterButton* booster : BoosterButtons()) {
        booster->Refresh();
    }
}

void HUDController::DeselectBoosterButton() {
    if (HasInstance() && Instance()->hammerButton) {
        Instance()->hammerButton->DeselectBooster();
    }
}

void HUDController::HiddenLockBoosterButton(bool locked) {
    if (HasInstance() && Instance()->hammerButton) {
        Instance()->hammerButton->_locked = locked;
    }
}

// --- the dark behind a chosen booster

void HUDController::BlurSlots() {
    if (BlackCarpet) {
        BlackCarpet->StopAnimation();
        BlackCarpet->Object().SetActive(true);
        BlackCarpet->PlayOpenAnimation();
    }
}

void HUDController::UnblurSlots() {
    if (BlackCarpet && BlackCarpet->Object().IsOn()) {
        BlackCarpet->PlayCloseAnimation();
    }
    if (!FieldAssistant::HasMain()) {
        return;
    }
    for (Water* water : FieldAssistant::Main().GetCachedItems<Water>()) {
        for (auto* picture : water->Object().FindAll<engine::SpriteRenderer>()) {
            picture->colour = engine::Colour();
        }
    }
}

// --- popups

constexpr float ShufflePopupSeconds = 0.6f;
constexpr engine::Vec3 ShufflePopupAside{0, 0, 224};

void HUDController::ShowShufflePopup() {
    if (HasInstance() && Instance()->ShufflePopup) {
        HUDController& it = *Instance();
        it.shuffle.Kill();
        it.ShufflePopup->SetActive(true);
        it.ShufflePopup->SetAngles(ShufflePopupAside);
        it.TurnShufflePopup({}, 1);
    }
}

void HUDController::HideShufflePopup() {
    if (HasInstance() && Instance()->ShufflePopup) {
        HUDController& it = *Instance();
        it.shuffle.Kill();
        it.TurnShufflePopup(ShufflePopupAside, 0.01f);
        it.shuffle.OnComplete(&it, [&it] { it.ShufflePopup->SetActive(false); });
    }
}

void HUDController::TurnShufflePopup(engine::Vec3 angles, float scale) {
    shuffle = engine::Sequence()
                  .Append(Tween::Turn(ShufflePopup, angles, ShufflePopupSeconds))
                  .Join(Tween::Scale(ShufflePopup, scale, ShufflePopupSeconds));
}

void HUDController::ShowTaskPanel(int level) {
    _taskPanelWindow = ui::UIMainController::Instance()->GetWindow<UITaskPanelWindow>(
        LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_PANEL));
    if (!_taskPanelWindow) {
        return;
    }
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->InitField();
    }
    HideHUD();
    _taskPanelWindow->SetData(LevelLoadController::GetLevelTasks(level));
    _taskPanelWindow->OpenWindow();
    core::InvokeHelper::Invoke(&HUDController::HideTaskPanel, _taskPanelWindow->autoHideDelay);
}

void HUDController::HideTaskPanel() {
    if (HasInstance() && Instance()->_taskPanelWindow) {
        ShowHUD();
        Instance()->_taskPanelWindow->CloseWindow();
        Instance()->_taskPanelWindow = nullptr;
    }
}

// --- lives and currencies

shop::LivesCounter HUDController::Lives() const {
    return {heartsCountTextElement, heartsTimerTextElement, heartsFullTextElement,
            infinityLivesIcon, timerUpdater};
}

void HUDController::OnInfiniteLivesChanged(bool infinite) {
    if (GameController* game = Game()) {
        Lives().Show(*game, infinite);
    }
}

void HUDController::UpdateHeartsCount() {
    if (GameController* game = Game()) {
        Lives().Show(*game, game->IsInfiniteLives());
    }
}

void HUDController::OnCurrencyChanged(game::SoftCurrencyType type,
                                      core::ValueChangedArgs<int> change) {
    currencyController->GetCurrencyItem(type)->SetText(std::to_string(change.New));
}

void HUDController::ShowComingSoon() {
    auto* windows = ui::UIMainController::Instance();
    if (auto* note = windows->GetWindow<mainscreen::UIComingSoonPopup>(
            core::UIConstants::POPUP_COMING_SOON)) {
        note->SetDataComingSoon().OpenWindow();
    }
}

// --- its life

// Below the level, the park's own counters and buttons.
static void ShowParkElements(bool shown) {
    mainscreen::UIGameWindow* park = mainscreen::UIGameWindow::Find();
    if (park && shown) {
        park->ShowHUDElements();
    } else if (park) {
        park->HideHUDElements();
    }
}

void HUDController::WhenEnabled() {
    GameController::OnGameReady.Add(this, &HUDController::FollowGame);
}

void HUDController::FollowGame() {
    GameController* game = Game();
    ShowParkElements(false);
    OnInfiniteLivesChanged(game->IsInfiniteLives());
    game->HeartsChanged.Add(this, &HUDController::OnHeartsChanged);
    game->OnCurrencyChanged.Add(this, &HUDController::OnCurrencyChanged);
    game->OnIsInfiniteLivesChange.Add(this, &HUDController::OnInfiniteLivesChanged);
    currencyController->GenerateCurrency();
    for (auto& [type, counter] : currencyController->items) {
        auto currency = static_cast<game::SoftCurrencyType>(type);
        int amount = game->GetCurrency(currency);
        OnCurrencyChanged(currency, {{}, amount, amount});
    }
}

void HUDController::WhenDisabled() {
    if (_taskPanelWindow) {  // the level is left before it began
        _taskPanelWindow->CloseWindow();
    }
    GameController::OnGameReady.Remove(this, &HUDController::FollowGame);
    if (GameController* game = GameController::Instance()) {
        game->HeartsChanged.Remove(this, &HUDController::OnHeartsChanged);
        game->OnCurrencyChanged.Remove(this, &HUDController::OnCurrencyChanged);
        game->OnIsInfiniteLivesChange.Remove(this, &HUDController::OnInfiniteLivesChanged);
        HideInventory();
        ShowParkElements(true);
    }
}

// The level may have begun before its HUD was there.
void HUDController::WhenStarted() {
    SetLevelNum(HudModel::level);
    SetMovesCount(HudModel::moves);
    SetTimeLeft(HudModel::timeLeft);
    SetTimeLimitMode(HudModel::timed);
    SetScore(HudModel::energy);
    for (const HudModel::GoalSlot& goal : HudModel::goals) {
        ShowGoal(*ProgressPanel->AddSlot(goal.targetId), goal);
    }
}

void HUDController::EachStep() {
    bool isLocked = SessionAssistant::inputLock > 0;
    if (isLocked == inputWasLocked) {
        return;
    }
    inputWasLocked = isLocked;
    if (isLocked) {
        DisableButtons();
    } else {
        EnableButtons();
    }
}

}  // namespace match3
