/*
 * Carries what the level reports to the panels on the screen, and works also while there is no
 * HUD. The setters for level, moves, time, energy and goals write HudModel first and then the
 * panel, if an instance exists. WhenStarted shows the stored values, so a HUD that comes late
 * catches up. Places for flights come from the shown elements, or else from the fixed ones in
 * HudModel. Lives and the park's elements follow the game: WhenEnabled subscribes, FollowGame goes
 * on once the game is ready, and WhenDisabled takes both back.
 */
#include "match3/hud/HUDController.h"

#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "match3/hud/BoosterButton.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/bank/UIBankPopup.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using game::GameController;

FIELDS(HUDController, currencyController, heartsCountTextElement, heartsTimerTextElement,
       heartsFullTextElement, infinityLivesIcon, timerUpdater, ShufflePopup, ExplosionChainPopup,
       ProgressPanelTrans, EnergyPanelTrans, BoosterPanelTrans, SettingsPanelTrans, UserPanelTrans,
       BoughtBoosterPanelTrans, characterWin, characterLose, SkipEndButtonTrans, BoughtBoosterPanel,
       ProgressPanel, EnergyBarSlider, hammerButton, gloveButton, crossRocketButton, PauseButton,
       QuitButton, BlackCarpet, SpecialItemsRoot, ABGroupText, taskPanelAnimation, companions,
       figures, keeper)
METHODS(HUDController, ShowComingSoon, OnSkipEndButtonClick, ShowWin, ShowLose, BlurSlots,
        UnblurSlots)

// --- numbers

void HUDController::SetLevelNum(int level) {
    HudModel::level = level;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetLevelNum(level);
    }
}

void HUDController::SetMovesCount(int count) {
    HudModel::moves = count;
    if (HasInstance()) {
        Instance()->ProgressPanel->SetMovesCount(count);
        // The glow is set on each call, so it also goes out when added moves lift the count above
        // the limit.
        Instance()->ProgressPanel->AlertsGlow->SetActive(count <=
                                                         core::UIConstants::MOVE_ALERT_LIMIT);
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

// Not kept in HudModel, so it has an effect only while the HUD is there. The text shows only for a
// test build on a level that takes part.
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

engine::Vec3 HUDController::ShownMovesPos() {
    if (!HasInstance()) {
        return HudModel::PlaceOfMoves;
    }
    const engine::SceneObject& label = Instance()->ProgressPanel->MovesCountLabel->Object();
    // The centre of the label's rectangle, taken to world coordinates and made flat, so that
    // flights end in the middle of the number.
    return engine::Vec3(label.ToWorld().Point(label.Rect()->LocalRect().Centre()).Flat());
}

// --- goals

static void ShowGoal(UICollectTaskInfo& slot, const HudModel::GoalSlot& goal) {
    // A goal without a need only shows what was collected, hence the form without a second number.
    if (goal.need) {
        slot.SetData(goal.count, *goal.need);
    } else {
        slot.SetData(goal.count);
    }
}

void HUDController::AddSlotToCollectPanel(int targetId, std::optional<int> need) {
    // There is one entry for each id. Adding a known goal again sets its count back to 0 instead
    // of making a second entry. A new entry may move the vector, so pointers from an earlier
    // FindGoal must not be kept across this call.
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
    // A goal that was never added is ignored. The need is replaced along with the count, so a
    // caller has to pass it each time or it is lost.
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
    // Empty only when neither the panel nor HudModel knows the goal.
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
    // Written directly instead of through SetMovesCount, which would compare the 0 with the alert
    // limit and set the glow.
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

void HUDController::AddBoughtBooster(core::BoosterType type) {
    if (HasInstance() && Instance()->BoughtBoosterPanel) {
        Instance()->BoughtBoosterPanel->Add(type);
    }
}

void HUDController::RemoveBoughtBooster(core::BoosterType type) {
    if (HasInstance() && Instance()->BoughtBoosterPanel) {
        Instance()->BoughtBoosterPanel->Remove(type);
    }
}

// --- lives and currencies

shop::LivesCounter HUDController::Lives() const {
    // Gathers the elements that show lives, so that LivesCounter can draw them together.
    return {heartsCountTextElement, heartsTimerTextElement, heartsFullTextElement,
            infinityLivesIcon, timerUpdater};
}

void HUDController::OnInfiniteLivesChanged(bool infinite) {
    if (GameController::GameStarted()) {
        Lives().Show(*game::Lives::Instance(), infinite);
    }
}

void HUDController::UpdateHeartsCount() {
    if (GameController::GameStarted()) {
        // Passes on the present state, since the same call redraws the whole counter.
        OnInfiniteLivesChanged(game::Lives::Instance()->IsInfiniteLives());
    }
}

// --- its life

// Below the level, the park's own counters and buttons.
static void ShowParkElements(bool shown) {
    ui::IGameScreen* park = ui::IGameScreen::Find();
    if (park && shown) {
        park->ShowHUDElements();
    } else if (park) {
        park->HideHUDElements();
    }
}

void HUDController::WhenEnabled() {
    shop::UIBankPopup::OnVisit.Add(this, &HUDController::MakeRoomForBank);
    // The lives are touched only from FollowGame on, because they are read there without a check.
    GameController::OnGameReady.Add(this, &HUDController::FollowGame);
}

void HUDController::FollowGame() {
    game::Lives& lives = *game::Lives::Instance();
    ShowParkElements(false);
    OnInfiniteLivesChanged(lives.IsInfiniteLives());
    lives.HeartsChanged.Add(this, &HUDController::OnHeartsChanged);
    lives.OnIsInfiniteLivesChange.Add(this, &HUDController::OnInfiniteLivesChanged);
    currencyController->GenerateCurrency();
}

// Undoes WhenEnabled and FollowGame. Each subscription made there needs its removal here, or an
// event would reach a HUD that is no longer in use.
void HUDController::WhenDisabled() {
    shop::UIBankPopup::OnVisit.Remove(this, &HUDController::MakeRoomForBank);
    if (_taskPanelWindow) {  // the level is left before it began
        _taskPanelWindow->CloseWindow();
    }
    GameController::OnGameReady.Remove(this, &HUDController::FollowGame);
    // When the whole game shuts down, the lives may be gone before the HUD; then there is nothing
    // to unsubscribe from, and the park's elements are left alone.
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->HeartsChanged.Remove(this, &HUDController::OnHeartsChanged);
        lives->OnIsInfiniteLivesChange.Remove(this, &HUDController::OnInfiniteLivesChanged);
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
        // Filled straight from the stored goals: AddSlotToCollectPanel would set their counts back
        // to 0.
        ShowGoal(*ProgressPanel->AddSlot(goal.targetId), goal);
    }
}

// Takes a hold that keeps the buttons off, and lets a HUD that is there react at once. The caller
// has to keep what is returned for as long as the buttons should stay off.
BusyHold HUDController::HoldButtons() {
    BusyHold hold = heldButtons.Take("tutorial");
    if (HasInstance()) {
        Instance()->FollowLocks();
    }
    return hold;
}

// Brings the buttons in line with the two locks. Either is enough: with one hold on each,
// releasing one changes nothing. The last state is remembered, so that buttons are switched only
// when the result changes, not on each call.
void HUDController::FollowLocks() {
    bool isLocked = SessionAssistant::inputLock > 0 || heldButtons > 0;
    if (isLocked == wereLocked) {
        return;
    }
    wereLocked = isLocked;
    if (isLocked) {
        DisableButtons();
    } else {
        EnableButtons();
    }
}

}  // namespace match3
