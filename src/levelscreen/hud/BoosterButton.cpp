#include "levelscreen/hud/BoosterButton.h"

#include "engine/base/IfAlive.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/data/FieldText.h"
#include "engine/motion/Sequence.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "match3/events/Handlers.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using engine::IfAlive;
using engine::Ref;
using engine::Tween;
using game::GameController;
using match3::SessionAssistant;
using ui::UIAnimationMode;

FIELDS(BoosterButton, highlight, plusIcon, counterIcon, counterText, button, lockedButtonPref,
       _locked, additionalWindow, blackImage, mask, disableButtons, source)
METHODS(BoosterButton, ShowComingSoon, OnButtonClickAction, Disable, Enable)
FIELDS(HammerBoosterButton)
FIELDS(GloveBoosterButton)
FIELDS(CrossRocketBoosterButton)

void BoosterButton::WhenStarted() {
    GameController::OnGameReady.Add(this, &BoosterButton::Refresh);
    match3::LevelLogic::OnFinishLevelStart.Add(this, &BoosterButton::OnFinishLevelStart);
}

// --- how it looks

bool BoosterButton::IsChosen() const {
    return GameController::GameStarted() && game::Boosters::Instance()->IsBoosterSelected(Kind());
}

void BoosterButton::Refresh() {
    const bool isChosen = IsChosen();
    ShowCount();
    Pulse(isChosen);
    HUDController* hud = HUDController::Instance();
    if (isChosen) {
        if (hud) {
            hud->BlurSlots();
        }
        return;
    }
    ActiveBaseElements(false);
    if (hud) {
        hud->UnblurSlots();
    }
}

// One that is locked shows neither.
void BoosterButton::ShowCount() {
    const bool hasGame = GameController::GameStarted();
    bool isLocked = hasGame && game::Boosters::Instance()->IsBoosterLocked(Kind());
    int count = hasGame ? game::Boosters::Instance()->GetBoosterCount(Kind()) : 0;
    ui::SetActiveIfThere(counterIcon, !isLocked && (!hasGame || count > 0));
    ui::SetActiveIfThere(plusIcon, !isLocked && hasGame && count < 1);
    if (counterText && hasGame) {
        counterText->SetText(std::to_string(count));
    }
}

void BoosterButton::Pulse(bool on) {
    constexpr float Seconds = 0.8f;
    constexpr float Rest = 0.1f;
    _highlightSq.Kill();
    if (!highlight) {
        return;
    }
    highlight->Object().SetActive(on);
    if (on) {
        highlight->colour = engine::Colour();
        _highlightSq = engine::Sequence()
                           .Wait(Rest)
                           .Append(Tween::Fade(highlight, 0, Seconds))
                           .Append(Tween::Fade(highlight, 1, Seconds));
        _highlightSq.SetEndless();
    }
}

void BoosterButton::ActiveBaseElements(bool active) {
    constexpr float InTheDark = 0.45f;
    ui::SetActiveIfThere(blackImage, active);
    ui::SetActiveIfThere(mask, active);
    if (mask) {
        mask->SetWorldPosition(Object().WorldPosition());
    }
    for (const Ref<engine::Button>& other : disableButtons) {
        if (other) {
            other->interactable = !active && !HUDController::AreButtonsLocked();
            const BoosterButton* booster = other->Object().FindAbove<BoosterButton>();
            engine::SceneObject& seen = booster ? booster->Object() : other->Object();
            seen.GetOrAdd<engine::CanvasGroup>().alpha = active ? InTheDark : 1;
        }
    }
}

void BoosterButton::SetInteractable(bool value) {
    button->interactable = value;
    ui::SetActiveIfThere(lockedButtonPref, !value);
    if (value) {
        ShowCount();
    } else {
        ui::SetActiveIfThere(counterIcon, false);
        ui::SetActiveIfThere(plusIcon, false);
    }
}

// --- chosen or not

void BoosterButton::DeselectBooster() {
    game::Boosters& boosters = *game::Boosters::Instance();
    ControlAssistant& touches = ControlAssistant::Main();
    const bool isChosen = !boosters.IsBoosterSelected(Kind());
    if (isChosen) {
        boosters.SelectBooster(Kind());
        touches.SwitchContext(BoosterHandlerVisitor::For(Kind()));
        HUDController::FoldSettings();
    } else {
        boosters.DeselectBooster(Kind());
        touches.BeginNormalPlay();
    }
    SwitchTaskPanel();
    ActiveBaseElements(isChosen);
    Refresh();
}

void BoosterButton::SwitchTaskPanel() {
    constexpr float Seconds = 0.3f;
    HUDController* hud = HUDController::Instance();
    if (!hud || !hud->ProgressPanelTrans) {
        return;
    }
    ui::UITweenMoveAnimation& goals = *hud->ProgressPanelTrans;
    bool explain = goals.isElementShown;
    goals.GetLastTween().Kill();
    if (explain) {
        goals.ForceHideElement(Seconds);
    } else {
        goals.ForceShowElement(Seconds);
    }
    if (additionalWindow) {
        additionalWindow->GetLastTween().Kill();
        if (explain) {
            additionalWindow->Object().SetActive(true);
            additionalWindow->ShowElement(UIAnimationMode::Default);
        } else {
            additionalWindow->HideElement(UIAnimationMode::Default);
        }
    }
}

void BoosterButton::OnFinishLevelStart() {
    if (additionalWindow && additionalWindow->isElementShown) {
        DeselectBooster();
    }
}

// --- tapped

void BoosterButton::OnButtonClickAction() {
    if (_locked || SessionAssistant::inputLock > 0 || !GameController::GameStarted()) {
        return;
    }
    const game::Boosters& boosters = *game::Boosters::Instance();
    if (boosters.IsBoosterLocked(Kind())) {
        return;
    }
    if (boosters.GetBoosterCount(Kind()) > 0) {
        DeselectBooster();
    } else {
        OfferThree();
    }
}

void BoosterButton::OfferThree() {
    if (UIBuyBoosterWindow::Offer(Kind(), IfAlive(this, &BoosterButton::OnOfferAnswered))) {
        shopping = SessionAssistant::inputLock.Take("buying a booster");
    }
}

static bool TryBuy(core::BoosterType kind) {
    if (!match3::TryBuy3Boosters(kind, match3::BoostersInAPack)) {
        return false;
    }
    match3::EventManager::Notify(&match3::IBoosterHandler::BuyBooster, kind,
                                 match3::BoostersInAPack);
    return true;
}

void BoosterButton::OnOfferAnswered(const core::PopupCallbackParameters& answer) {
    if (answer.CallbackType == core::PopupCallbackType::Accepted && !TryBuy(Kind())) {
        ShowBankPopup();
    } else {
        EndShopping();
    }
}

void BoosterButton::ShowBankPopup() {
    shop::Bank::Visit(source, engine::NameOf(Kind()),
                      IfAlive(this, &BoosterButton::ComeBackFromBank));
}

// What was wanted is bought if the player has got enough there.
void BoosterButton::ComeBackFromBank() {
    TryBuy(Kind());
    EndShopping();
}

void BoosterButton::EndShopping() {
    shopping.Release();
    Refresh();
}

void BoosterButton::ShowComingSoon() {
    if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
        note->SetData(Kind()).OpenWindow();
    }
}

}  // namespace levelscreen
