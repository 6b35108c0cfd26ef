/*
 * Slides the HUD's panels in and out, enables and disables its buttons and shows its popups. Most
 * calls are static and do nothing when there is no HUD or the panel isn't set, so callers needn't
 * ask first. Two flags remember what is wanted: hud for the panels around the board, inventory for
 * lives and currencies. Other methods read them to decide whether something may appear. Boosters
 * the player hasn't reached keep their panels hidden and their buttons dead.
 */
#include <algorithm>

#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Template.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "levelscreen/hud/BoosterButton.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/hud/UIExplosionChainPopupTween.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/FieldAssistant.h"
#include "match3/covers/Water.h"
#include "match3/events/Handlers.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"
#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

// What comes and goes around the board, and when its buttons can be pressed.

namespace levelscreen {

using engine::Tween;
using ui::UIAnimationMode;

// Takes a pointer to the member rather than the panel, so that a caller can name a panel before it
// is known whether a HUD exists. It is a template because the panels are of more than one type.
template <class Panel>
static void SlideIn(engine::Ref<Panel> HUDController::* panel) {
    HUDController* hud = HUDController::Instance();
    if (hud && hud->*panel) {
        (hud->*panel)->ShowElement(UIAnimationMode::Default);
    }
}

template <class Panel>
static void SlideOut(engine::Ref<Panel> HUDController::* panel,
                     UIAnimationMode mode = UIAnimationMode::Default) {
    HUDController* hud = HUDController::Instance();
    if (hud && hud->*panel) {
        (hud->*panel)->HideElement(mode);
    }
}

// Without a game there is nobody from whom it could be locked.
static bool IsReached(core::BoosterType type) {
    // The order matters: without a started game the boosters are never asked for.
    return !game::GameController::GameStarted() ||
           !game::Boosters::Instance()->IsBoosterLocked(type);
}

// --- panels

void HUDController::BeginLevel() {
    const game::PlayedLevel& level = match3::SessionAssistant::Level();
    SetABGroupText(core::Settings::Get<settings::GameSettings>().IsTest(), level.IsABTest(),
                   level.groupId);
    // A carpet or a hidden lock left from before must not reach into the new level.
    UnblurSlots();
    HiddenLockBoosterButton(false);
    if (!IsReached(core::BoosterType::Hammer)) {
        HideBoosterButton();
    }
}

void HUDController::ShowHUD() {
    HUDController* it = Instance();
    if (!it) {
        return;
    }
    // Set before anything moves, so that handlers of the event below which call ShowFigures or
    // ShowKeeper are not turned away.
    it->hud = true;
    match3::EventManager::Notify(&match3::IHudEventHandler::ShowHUD);
    SlideIn(&HUDController::ProgressPanelTrans);
    ShowLightingButton();
    SlideIn(&HUDController::SettingsPanelTrans);
    ShowBoosterButton();
    for (ui::UITweenMoveAnimation* companion : it->companions) {
        companion->ShowElement(UIAnimationMode::Default);
    }
    // FollowLocks acts only when the lock changes, so the buttons are brought up to date here.
    // Under a lock they stay as they are until it ends.
    if (!AreButtonsLocked()) {
        EnableButtons();
    }
    if (it->BoughtBoosterPanel && it->BoughtBoosterPanel->IsReady()) {
        SlideIn(&HUDController::BoughtBoosterPanelTrans);
    }
}

void HUDController::HideHUD() {
    HUDController* it = Instance();
    if (!it) {
        return;
    }
    it->hud = false;
    // The settings panel is in this list but also comes with ShowInventory, so the later call
    // decides: to keep it with the inventory, hide the HUD first.
    for (auto panel : {&HUDController::ProgressPanelTrans, &HUDController::EnergyPanelTrans,
                       &HUDController::SettingsPanelTrans, &HUDController::BoosterPanelTrans,
                       &HUDController::BoughtBoosterPanelTrans}) {
        SlideOut(panel);
    }
    for (ui::UITweenMoveAnimation* companion : it->companions) {
        companion->HideElement(UIAnimationMode::Default);
    }
}

void HUDController::ShowInventory() {
    if (HasInstance()) {
        Instance()->inventory = true;
        SlideIn(&HUDController::UserPanelTrans);
        SlideIn(&HUDController::SettingsPanelTrans);
    }
}

void HUDController::HideInventory() {
    if (HasInstance()) {
        Instance()->inventory = false;
        SlideOut(&HUDController::UserPanelTrans);
        HideSettings();
    }
}

void HUDController::MakeRoomForBank(bool isOpen) {
    // The flag itself stays as it is while the bank is open. If HideInventory is called in the
    // meantime, closing the bank doesn't bring the panel back.
    if (inventory) {
        isOpen ? SlideOut(&HUDController::UserPanelTrans) : SlideIn(&HUDController::UserPanelTrans);
    }
}

void HUDController::HideSettings() {
    SlideOut(&HUDController::SettingsPanelTrans);
}

void HUDController::FoldSettings() {
    if (HasInstance()) {
        Instance()->PauseButton->SetOn(false);
    }
}

void HUDController::ShowLightingButton() {
    if (IsReached(core::BoosterType::OrangeLighting)) {
        SlideIn(&HUDController::EnergyPanelTrans);
    }
}

void HUDController::HideLightingButton() {
    SlideOut(&HUDController::EnergyPanelTrans);
}

void HUDController::ShowBoosterButton() {
    if (IsReached(core::BoosterType::Hammer)) {
        SlideIn(&HUDController::BoosterPanelTrans);
    }
}

void HUDController::HideBoosterButton() {
    SlideOut(&HUDController::BoosterPanelTrans);
}

void HUDController::ShowSkipEndButton() {
    // The setting counts only where there is a GameController; without one the button is always
    // offered.
    if (!game::GameController::HasInstance() ||
        core::Settings::Get<settings::GameSettings>().skipEndButton) {
        SlideIn(&HUDController::SkipEndButtonTrans);
    }
}

void HUDController::HideSkipEndButton() {
    SlideOut(&HUDController::SkipEndButtonTrans);
}

void HUDController::OnSkipEndButtonClick() {
    // A click that arrives when the button no longer counts as shown is dropped, so it sends no
    // skip.
    if (SkipEndButtonTrans->isElementShown) {
        HideSkipEndButton();
        match3::EventManager::Notify(&match3::ISkipRewardEventHandler::OnSkipReward);
    }
}

void HUDController::ShowAlice(bool happy) {
    SlideIn(happy ? &HUDController::characterWin : &HUDController::characterLose);
}

void HUDController::HideAlice(bool happy) {
    SlideOut(happy ? &HUDController::characterWin : &HUDController::characterLose);
}

void HUDController::HideAllAlice() {
    HideAlice(true);
    HideAlice(false);
}

void HUDController::HideAliceImmediately() {
    SlideOut(&HUDController::characterWin, UIAnimationMode::Immediate);
    SlideOut(&HUDController::characterLose, UIAnimationMode::Immediate);
}

void HUDController::ShowFigures(bool shown, UIAnimationMode mode) {
    HUDController* it = Instance();
    // Hiding is always allowed, but showing needs a visible HUD, or the figures would stand there
    // without it.
    if (!it || (shown && !it->hud)) {
        return;
    }
    for (ui::UITweenMoveAnimation* figure : it->figures) {
        // Who is on the way already counts as shown.
        if (figure->isElementShown != shown || mode == UIAnimationMode::Immediate) {
            shown ? figure->ShowElement(mode) : figure->HideElement(mode);
        }
    }
}

void HUDController::ShowKeeper(bool shown) {
    if (!shown) {
        SlideOut(&HUDController::keeper);
    } else if (HasInstance() && Instance()->hud) {
        SlideIn(&HUDController::keeper);
    }
}

// --- buttons

static std::vector<BoosterButton*> BoosterButtons() {
    // Empty without a HUD, so the loops over it need no check of their own. Buttons that aren't
    // set are left out.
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
        // Folded while the gear still works: once it can't be pressed, the player could not close
        // open settings with it.
        FoldSettings();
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
    for (BoosterButton* booster : BoosterButtons()) {
        // EnableBoosterButton has set the buttons by what is reached; a chosen one needs its base
        // elements as well.
        if (booster->IsChosen()) {
            booster->ActiveBaseElements(true);  // while he waited it stayed in his hand
        }
    }
}

void HUDController::DisableBoosterButton() {
    for (BoosterButton* booster : BoosterButtons()) {
        booster->button->interactable = false;
    }
}

void HUDController::EnableBoosterButton() {
    for (BoosterButton* booster : BoosterButtons()) {
        // Not simply true: a booster that is still locked stays dead when the others come back.
        booster->SetInteractable(IsReached(booster->Kind()));
    }
}

bool HUDController::IsBoosterInHand() {
    return std::ranges::any_of(BoosterButtons(), &BoosterButton::IsChosen);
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
        // A close from UnblurSlots may still be running, so it is stopped before the carpet opens
        // again.
        BlackCarpet->StopAnimation();
        BlackCarpet->Object().SetActive(true);
        BlackCarpet->PlayOpenAnimation();
    }
}

void HUDController::UnblurSlots() {
    // BeginLevel calls this without knowing whether a booster was chosen, so a carpet that is off
    // plays nothing.
    if (BlackCarpet && BlackCarpet->Object().IsOn()) {
        BlackCarpet->PlayCloseAnimation();
    }
    if (!match3::FieldAssistant::HasMain()) {
        return;
    }
    // Each picture of the water goes back to the default colour, whatever tint it had.
    for (match3::Water* water : match3::FieldAssistant::Main().GetCachedItems<match3::Water>()) {
        for (auto* picture : water->Object().FindAll<engine::SpriteRenderer>()) {
            picture->colour = engine::Colour();
        }
    }
}

// --- popups

constexpr float ShufflePopupSeconds = 0.6f;
// The turn about z at which the popup starts when it appears and ends when it leaves.
constexpr engine::Vec3 ShufflePopupAside{0, 0, 224};

void HUDController::ShowShufflePopup() {
    if (HasInstance() && Instance()->ShufflePopup) {
        HUDController& it = *Instance();
        // A hide that is still running would switch the popup off at its end, although it has just
        // been shown again.
        it.shuffle.Kill();
        it.ShufflePopup->SetActive(true);
        // Only the angle is reset. The size grows from where it is: from 0.01 after a finished
        // hide, from further up after one that was cut short.
        it.ShufflePopup->SetAngles(ShufflePopupAside);
        it.TurnShufflePopup({}, 1);
    }
}

void HUDController::HideShufflePopup() {
    if (HasInstance() && Instance()->ShufflePopup) {
        HUDController& it = *Instance();
        it.shuffle.Kill();
        it.TurnShufflePopup(ShufflePopupAside, 0.01f);
        // Must come after TurnShufflePopup, which puts a new tween into shuffle; set earlier, it
        // would hang on the old one.
        it.shuffle.OnComplete(&it, [&it] { it.ShufflePopup->SetActive(false); });
    }
}

void HUDController::TurnShufflePopup(engine::Vec3 angles, float scale) {
    // Turn and scale are joined, so they run together and the whole takes 0.6 seconds, not 1.2.
    shuffle = engine::Sequence()
                  .Append(Tween::Turn(ShufflePopup, angles, ShufflePopupSeconds))
                  .Join(Tween::Scale(ShufflePopup, scale, ShufflePopupSeconds));
}

void HUDController::ShowExplosionChainPopup(engine::Vec3 position, int chainLength) {
    auto* windows = ui::UIMainController::Instance();
    engine::Camera* camera = engine::Camera::Main();
    if (HasInstance() && Instance()->ExplosionChainPopup && windows && camera) {
        engine::SceneObject& made = Instance()->ExplosionChainPopup->Make(windows->windowsRoot);
        auto& popup = made.Need<UIExplosionChainPopupTween>();
        const float width = engine::Display::Size().x;
        engine::Vec2 place = camera->ToScreen(position);
        // Keeps the middle of the popup away from the sides. On a display 1000 wide, 100 becomes
        // 280, 900 becomes 720 and 500 stays; the height is not limited.
        place.x = std::clamp(place.x, width * 0.28f, width * 0.72f);  // all of it is seen
        popup.pos = engine::Vec3(place);
        // Place and length are filled in before ShowElement starts the popup.
        popup.length = chainLength;
        popup.ShowElement(UIAnimationMode::Default);
    }
}

void HUDController::ShowComingSoon() {
    if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
        note->SetDataComingSoon().OpenWindow();
    }
}

void HUDController::ShowTaskPanel(int level) {
    _taskPanelWindow = ui::UIMainController::FindWindow<UITaskPanelWindow>(
        match3::LevelLoadController::WindowName(core::UIConstants::WINDOW_TASK_PANEL));
    // Without the window the HUD stays as it was, and HideTaskPanel will find nothing to do.
    if (!_taskPanelWindow) {
        return;
    }
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->InitField();
    }
    HideHUD();
    _taskPanelWindow->SetData(match3::LevelLoadController::GetLevelTasks(level));
    _taskPanelWindow->OpenWindow();
}

void HUDController::HideTaskPanel() {
    // The HUD comes back only if a panel was up, so a second call changes nothing.
    if (HasInstance() && Instance()->_taskPanelWindow) {
        ShowHUD();
        Instance()->_taskPanelWindow->CloseWindow();
        // Forgotten once closed, or WhenDisabled would close it again.
        Instance()->_taskPanelWindow = nullptr;
    }
}

}  // namespace levelscreen
