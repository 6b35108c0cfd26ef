/*
 * Writes the level's numbers, goals and lives into the HUD and turns the input locks into usable
 * or dead buttons. ShowPart reads the present state from LevelPanel for one part, so it can be
 * called again at any time, and WhenStarted uses it to catch up. The lives are followed from the
 * moment the game is ready until the HUD is disabled. EachStep compares the locks with their last
 * known state and passes on changes only.
 */
#include "levelscreen/hud/HUDController.h"

#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "levelscreen/hud/BoosterButton.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/bank/UIBankPopup.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using game::GameController;
using match3::LevelPanel;
using match3::Show;

FIELDS(HUDController, currencyController, heartsCountTextElement, heartsTimerTextElement,
       heartsFullTextElement, infinityLivesIcon, timerUpdater, ShufflePopup, ExplosionChainPopup,
       ProgressPanelTrans, EnergyPanelTrans, BoosterPanelTrans, SettingsPanelTrans, UserPanelTrans,
       BoughtBoosterPanelTrans, characterWin, characterLose, SkipEndButtonTrans, BoughtBoosterPanel,
       ProgressPanel, EnergyBarSlider, hammerButton, gloveButton, crossRocketButton, PauseButton,
       QuitButton, BlackCarpet, SpecialItemsRoot, ABGroupText, taskPanelAnimation, companions,
       figures, keeper)
METHODS(HUDController, ShowComingSoon, OnSkipEndButtonClick, ShowWin, ShowLose, BlurSlots,
        UnblurSlots)

// --- numbers and goals

static void ShowGoal(UICollectTaskInfo& slot, const LevelPanel::Goal& goal) {
    // Not each goal has an amount to reach; without one the slot gets the count alone.
    if (goal.need) {
        slot.SetData(goal.count, *goal.need);
    } else {
        slot.SetData(goal.count);
    }
}

void HUDController::ShowPart(Show::Part part, int goal) {
    switch (part) {
        case Show::Part::Level:
            return ProgressPanel->SetLevelNum(LevelPanel::Level());
        case Show::Part::Moves:
            ProgressPanel->SetMovesCount(LevelPanel::GetMovesCount());
            // Set both ways on each call, so added moves put the glow out again. At the limit
            // itself it is already on.
            return ProgressPanel->AlertsGlow->SetActive(LevelPanel::GetMovesCount() <=
                                                        core::UIConstants::MOVE_ALERT_LIMIT);
        case Show::Part::Time:
            ProgressPanel->SetTimeLeft(LevelPanel::TimeLeft());
            return ProgressPanel->SetTimeLimitMode(LevelPanel::IsTimed());
        case Show::Part::Energy:
            if (EnergyBarSlider) {
                EnergyBarSlider->SetFilled(LevelPanel::Energy());
            }
            return;
        case Show::Part::Goal:
            // Both answers are used without a null check, so LevelPanel must know the goal before
            // this is called.
            return ShowGoal(*ProgressPanel->AddSlot(goal), *LevelPanel::FindGoal(goal));
        case Show::Part::NoGoals:
            return ProgressPanel->ResetAll();
    }
}

std::optional<engine::Vec3> HUDController::PlaceOf(Show::Part part, int goal) const {
    if (part == Show::Part::Goal) {
        const UICollectTaskInfo* slot = ProgressPanel->GetSlot(goal);
        return slot ? std::optional(slot->GetPos()) : std::nullopt;
    }
    if (part == Show::Part::Energy) {
        return EnergyBarSlider ? std::optional(EnergyBarSlider->GetFlyTarget()) : std::nullopt;
    }
    // Every other part is placed at the centre of the moves label.
    const engine::SceneObject& label = ProgressPanel->MovesCountLabel->Object();
    return engine::Vec3(label.ToWorld().Point(label.Rect()->LocalRect().Centre()).Flat());
}

// Testers see which players get this file of the level.
void HUDController::SetABGroupText(bool testBuild, bool abLevel, const std::string& groupId) {
    if (ABGroupText) {
        ABGroupText->Object().SetActive(testBuild && abLevel);
        ABGroupText->SetText(groupId);
    }
}

void HUDController::ShowMovesCountAnimation(int count) {
    ProgressPanel->ShowAddMovesAnimation(count);
}

EnergyBar* HUDController::GetEnergyBar() {
    return HasInstance() ? Instance()->EnergyBarSlider.Get() : nullptr;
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
    // Gathered anew on each call, so it always works with the labels that are set now.
    return {heartsCountTextElement, heartsTimerTextElement, heartsFullTextElement,
            infinityLivesIcon, timerUpdater};
}

void HUDController::OnInfiniteLivesChanged(bool infinite) {
    // Lives are read only in a started game; a level that runs without one leaves the counter
    // untouched.
    if (GameController::GameStarted()) {
        Lives().Show(*game::Lives::Instance(), infinite);
    }
}

void HUDController::UpdateHeartsCount() {
    if (GameController::GameStarted()) {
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
    // The lives are not followed here but in FollowGame, which uses their instance without a null
    // check.
    GameController::OnGameReady.Add(this, &HUDController::FollowGame);
}

void HUDController::FollowGame() {
    game::Lives& lives = *game::Lives::Instance();
    ShowParkElements(false);
    // The events tell of later changes only, so the present state is drawn once by hand.
    OnInfiniteLivesChanged(lives.IsInfiniteLives());
    lives.HeartsChanged.Add(this, &HUDController::OnHeartsChanged);
    lives.OnIsInfiniteLivesChange.Add(this, &HUDController::OnInfiniteLivesChanged);
    currencyController->GenerateCurrency();
}

void HUDController::WhenDisabled() {
    shop::UIBankPopup::OnVisit.Remove(this, &HUDController::MakeRoomForBank);
    if (_taskPanelWindow) {  // the level is left before it began
        _taskPanelWindow->CloseWindow();
    }
    GameController::OnGameReady.Remove(this, &HUDController::FollowGame);
    // The lives may be gone before the HUD is. Then there is nothing to unsubscribe from, and the
    // park is left alone as well.
    if (game::Lives* lives = game::Lives::Instance()) {
        lives->HeartsChanged.Remove(this, &HUDController::OnHeartsChanged);
        lives->OnIsInfiniteLivesChange.Remove(this, &HUDController::OnInfiniteLivesChanged);
        HideInventory();
        ShowParkElements(true);
    }
}

// The level may have begun before its HUD was there.
void HUDController::WhenStarted() {
    // Goals are left out here because each needs its id; the loop below adds them.
    for (Show::Part part :
         {Show::Part::Level, Show::Part::Moves, Show::Part::Time, Show::Part::Energy}) {
        ShowPart(part);
    }
    for (const LevelPanel::Goal& goal : LevelPanel::Goals()) {
        ShowPart(Show::Part::Goal, goal.id);
    }
}

// A tutorial and a chosen booster say what is to be done: a hint would speak in between.
void HUDController::EachStep() {
    FollowLocks();
    if (match3::SessionAssistant::HasMain()) {
        // Written anew on each step, so a value set elsewhere lasts until the next step at most.
        // Only held buttons count here, not the input lock.
        match3::SessionAssistant::Main().showHint = heldButtons == 0 && !IsBoosterInHand();
    }
}

match3::BusyHold HUDController::HoldButtons() {
    // The hold is counted first and the buttons are switched off at once. If that were left to the
    // next EachStep, it would also switch off what the caller has enabled in the meantime.
    match3::BusyHold hold = heldButtons.Take("tutorial");
    if (HasInstance()) {
        Instance()->FollowLocks();
    }
    return hold;
}

bool HUDController::AreButtonsLocked() {
    // The two counts are independent, and the buttons come back only when both are at zero.
    return match3::SessionAssistant::inputLock > 0 || heldButtons > 0;
}

void HUDController::FollowLocks() {
    const bool isLocked = AreButtonsLocked();
    // Only the step between free and locked matters: a lock count going from 1 to 2 does nothing,
    // from 1 to 0 enables. This also lets single buttons, enabled by hand during a lock, stay
    // enabled.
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

}  // namespace levelscreen
