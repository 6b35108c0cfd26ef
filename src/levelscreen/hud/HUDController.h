#pragma once

#include <optional>
#include <string>

#include "core/util/MonoSingleton.h"
#include "core/util/ValueChangedArgs.h"
#include "engine/canvas/Toggle.h"
#include "levelscreen/hud/EnergyBar.h"
#include "levelscreen/hud/UIBoughtBoosterPanel.h"
#include "levelscreen/hud/UILevelProgressPanel.h"
#include "levelscreen/windows/UITaskPanelWindow.h"
#include "match3/board/BusyCounter.h"
#include "match3/board/Show.h"
#include "match3/levels/LevelPanel.h"
#include "shop/LivesCounter.h"
#include "shop/UICurrencyController.h"
#include "ui/anim/UITweenMoveAnimation.h"
#include "ui/animations/UITweenWindowAnimation.h"
#include "ui/windows/UIUpdater.h"

namespace levelscreen {

class BoosterButton;

// The HUD of a level: panels that slide in and out around the board. It decides nothing; the rules
// tell LevelPanel and Show what there is to be seen, and windows tell it, also where there is none.
//
//     HUDController::SetMovesCount(12);
//
// HudPanels.cpp has its panels, buttons and popups.
class HUDController : public core::MonoSingleton<HUDController>, public match3::LevelPanel {
    REFLECTED(core::MonoSingleton<HUDController>)

    // --- numbers and goals: what LevelPanel keeps. The last few moves glow.

    void ShowPart(match3::Show::Part part, int goal = 0);
    // In the world of the board. None for a goal that isn't there.
    std::optional<engine::Vec3> PlaceOf(match3::Show::Part part, int goal = 0) const;
    void ShowMovesCountAnimation(int count);  // so many were added
    void SetABGroupText(bool testBuild, bool abLevel, const std::string& groupId);
    static EnergyBar* GetEnergyBar();  // null without a HUD

    // --- boosters that were chosen for the level and wait for their place on the board

    static void AddBoughtBooster(core::BoosterType type);
    static void RemoveBoughtBooster(core::BoosterType type);

    // --- panels

    void BeginLevel();
    static void ShowHUD();
    static void HideHUD();
    static void ShowInventory();  // lives and currencies
    static void HideInventory();
    static void HideSettings();
    static void FoldSettings();        // the gear stays
    static void ShowLightingButton();  // the energy bar, once the player has reached it
    static void HideLightingButton();
    static void ShowBoosterButton();
    static void HideBoosterButton();
    static void ShowSkipEndButton();
    static void HideSkipEndButton();
    void OnSkipEndButtonClick();

    // The keeper, glad or sad, beside a window.
    static void ShowAlice(bool happy);
    static void HideAlice(bool happy);
    static void HideAllAlice();
    static void HideAliceImmediately();
    // Who looks on, keeper and panda.
    static void ShowFigures(bool shown, ui::UIAnimationMode mode = ui::UIAnimationMode::Default);
    static void ShowKeeper(bool shown);  // she alone
    void ShowWin() { ShowAlice(true); }
    void ShowLose() { ShowAlice(false); }

    // --- buttons. They follow the input lock by themselves.

    // As long as the answer lives, only what is enabled after this call can be pressed.
    [[nodiscard]] static match3::BusyHold HoldButtons();
    static bool AreButtonsLocked();
    static void DisableButtons();
    static void EnableButtons();
    static void DisableBoosterButton();
    static void EnableBoosterButton();
    static void RefreshBoosterButton();
    static void DeselectBoosterButton();
    static void HiddenLockBoosterButton(bool locked);
    // It waits for a cell. Those that were taken along lie on the board.
    static bool IsBoosterInHand();

    // --- the dark behind a chosen booster

    void BlurSlots();
    void UnblurSlots();

    // --- popups

    static void ShowShufflePopup();
    static void HideShufflePopup();
    static void ShowExplosionChainPopup(engine::Vec3 position, int chainLength);
    void ShowComingSoon();

    // The window with a level's goals before it begins, in place of the HUD. It goes by itself.
    void ShowTaskPanel(int level);
    static void HideTaskPanel();
    void SetTaskPanel(UITaskPanelWindow* window) { _taskPanelWindow = window; }

    bool inventory = false;  // lives and currencies are shown
    bool hud = false;        // so is the rest

    engine::Ref<shop::UICurrencyController> currencyController;
    engine::Ref<engine::Label> heartsCountTextElement;
    engine::Ref<engine::Label> heartsTimerTextElement;
    engine::Ref<engine::Label> heartsFullTextElement;
    engine::Ref<engine::SceneObject> infinityLivesIcon;
    engine::Ref<ui::UIUpdater> timerUpdater;
    engine::Ref<engine::SceneObject> ShufflePopup;
    engine::Ref<engine::Template> ExplosionChainPopup;
    engine::Ref<ui::UITweenMoveAnimation> ProgressPanelTrans;
    engine::Ref<ui::UITweenMoveAnimation> EnergyPanelTrans;
    engine::Ref<ui::UITweenMoveAnimation> BoosterPanelTrans;
    engine::Ref<ui::UITweenMoveAnimation> SettingsPanelTrans;
    engine::Ref<ui::UITweenMoveAnimation> UserPanelTrans;
    engine::Ref<ui::UITweenMoveAnimation> BoughtBoosterPanelTrans;
    engine::Ref<ui::UITweenMoveAnimationWithDisable> characterWin;
    engine::Ref<ui::UITweenMoveAnimationWithDisable> characterLose;
    engine::Ref<ui::UITweenMoveAnimationWithDisable> SkipEndButtonTrans;
    engine::Ref<UIBoughtBoosterPanel> BoughtBoosterPanel;
    engine::Ref<UILevelProgressPanel> ProgressPanel;
    engine::Ref<EnergyBar> EnergyBarSlider;
    engine::Ref<BoosterButton> hammerButton;
    engine::Ref<BoosterButton> gloveButton;
    engine::Ref<BoosterButton> crossRocketButton;
    engine::Ref<engine::Toggle> PauseButton;
    engine::Ref<engine::Button> QuitButton;
    engine::Ref<ui::UITweenWindowAnimation> BlackCarpet;
    engine::Ref<engine::SceneObject> SpecialItemsRoot;  // what events fly to the HUD
    engine::Ref<engine::Label> ABGroupText;
    engine::Ref<engine::SceneObject> taskPanelAnimation;
    engine::Refs<ui::UITweenMoveAnimation> companions;  // come and go with the HUD
    engine::Refs<ui::UITweenMoveAnimation> figures;     // those of them who look on
    engine::Ref<ui::UITweenMoveAnimation> keeper;

    void WhenEnabled() override;
    void WhenDisabled() override;
    void WhenStarted() override;
    void EachStep() override;

private:
    void FollowGame();
    void OnInfiniteLivesChanged(bool infinite);
    void OnHeartsChanged(const core::ValueChangedArgs<int>&) { UpdateHeartsCount(); }
    void UpdateHeartsCount();
    void MakeRoomForBank(bool isOpen);
    shop::LivesCounter Lives() const;
    void TurnShufflePopup(engine::Vec3 angles, float scale);

    engine::Ref<UITaskPanelWindow> _taskPanelWindow;
    engine::Tween shuffle;
    void FollowLocks();

    static inline match3::BusyCounter heldButtons{"buttons"};
    bool wereLocked = false;
};

}  // namespace levelscreen
