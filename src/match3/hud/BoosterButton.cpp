/*
 * Runs a HUD button that chooses a booster, or offers a pack of three when none is left. A tap
 * enters OnButtonClickAction. With boosters in stock it goes on to DeselectBooster, which turns
 * the choice on as well as off, changes who handles input, swaps the panels and ends in Refresh.
 * With none it goes to OfferThree, then BuyThree, and to the bank if that purchase fails. Along
 * this second path the button keeps a hold on the session's input lock, in shopping, so each way
 * out has to release it.
 */
#include "match3/hud/BoosterButton.h"

#include "core/util/UIConstants.h"
#include "engine/motion/Sequence.h"
#include "game/GameController.h"
#include "mainscreen/UIComingSoonPopup.h"
#include "match3/events/Handlers.h"
#include "match3/hud/HUDController.h"
#include "match3/input/BoosterHandlerVisitor.h"
#include "match3/input/DefaultHandlerVisitor.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/windows/UIBuyBoosterWindow.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace match3 {

using engine::Ref;
using engine::Tween;
using game::GameController;
using ui::PopupCallbackParameters;
using ui::PopupCallbackType;
using ui::UIAnimationMode;

FIELDS(BoosterButton, highlight, plusIcon, counterIcon, counterText, button, lockedButtonPref,
       _locked, additionalWindow, blackImage, mask, disableButtons, buySourceTypeId, buySourceId)
METHODS(BoosterButton, ShowComingSoon, OnButtonClickAction, Disable, Enable)
FIELDS(HammerBoosterButton)
FIELDS(GloveBoosterButton)
FIELDS(CrossRocketBoosterButton)

void BoosterButton::WhenStarted() {
    GameController::OnGameReady.Add(this, &BoosterButton::Refresh);
    LevelLogic::OnFinishLevelStart.Add(this, &BoosterButton::OnFinishLevelStart);
}

// The parts of a button are optional: one that isn't set is passed over.
static void Switch(const Ref<engine::SceneObject>& object, bool on) {
    if (object) {
        object->SetActive(on);
    }
}

// --- how it looks

void BoosterButton::Refresh() {
    // Draws the button anew from the game's state, and can be called at any time, also before
    // there is a game or a HUD.
    GameController* game = HUDController::Game();
    bool isChosen = game && game->IsBoosterSelected(Kind());
    ShowCount();
    Pulse(isChosen);
    HUDController* hud = HUDController::Instance();
    if (isChosen) {
        if (hud) {
            hud->BlurSlots();
        }
        // Stops here because DeselectBooster has just switched the black image and the mask on,
        // and the call below would switch them off again.
        return;
    }
    ActiveBaseElements(false);
    if (hud) {
        hud->UnblurSlots();
    }
}

// One that is locked shows neither.
void BoosterButton::ShowCount() {
    GameController* game = HUDController::Game();
    bool isLocked = game && game->IsBoosterLocked(Kind());
    int count = game ? game->GetBoosterCount(Kind()) : 0;
    // With a game, a count of 2 shows the counter and a count of 0 the plus. Without one the
    // counter shows and its text stays as it was.
    Switch(counterIcon, !isLocked && (!game || count > 0));
    Switch(plusIcon, !isLocked && game && count < 1);
    if (counterText && game) {
        counterText->SetText(std::to_string(count));
    }
}

void BoosterButton::Pulse(bool on) {
    constexpr float Seconds = 0.8f;
    constexpr float Rest = 0.1f;
    // The old sequence goes first, even without a highlight to show, or repeated calls of Refresh
    // would leave several of them fading the same image.
    _highlightSq.Kill();
    if (!highlight) {
        return;
    }
    highlight->Object().SetActive(on);
    if (on) {
        // A killed fade may have stopped halfway, so the colour is set back before a new one
        // begins. One round takes 0.1 + 0.8 + 0.8 = 1.7 seconds.
        highlight->colour = engine::Colour();
        _highlightSq = engine::Sequence()
                           .Wait(Rest)
                           .Append(Tween::Fade(highlight, 0, Seconds))
                           .Append(Tween::Fade(highlight, 1, Seconds));
        _highlightSq.SetEndless();
    }
}

// Sets the stage for a chosen booster: the black image and the mask come on, the mask is moved to
// this button, and the other buttons listed stop taking taps. With false all of it is undone.
void BoosterButton::ActiveBaseElements(bool active) {
    Switch(blackImage, active);
    Switch(mask, active);
    if (mask) {
        mask->SetWorldPosition(Object().WorldPosition());
    }
    for (const Ref<engine::Button>& other : disableButtons) {
        if (other) {
            other->interactable = !active;
        }
    }
}

void BoosterButton::SetInteractable(bool value) {
    button->interactable = value;
    Switch(lockedButtonPref, !value);
    if (value) {
        // Which of the two icons comes back depends on the stock, so ShowCount decides.
        ShowCount();
    } else {
        Switch(counterIcon, false);
        Switch(plusIcon, false);
    }
}

// --- chosen or not

void BoosterButton::DeselectBooster() {
    // Turns the choice over, on or off. The old state is read before the game changes it, because
    // everything below depends on it. A GameController must exist.
    GameController& game = *GameController::Instance();
    bool wasChosen = game.IsBoosterSelected(Kind());
    if (wasChosen) {
        game.DeselectBooster(Kind());
    } else {
        game.SelectBooster(Kind());
    }
    if (ControlAssistant::HasMain()) {
        // Input on the board goes to the handler of this booster while it is chosen, and to the
        // default one afterwards.
        ControlAssistant::Main().SwitchContext(wasChosen ? DefaultHandlerVisitor::GetInstance()
                                                         : BoosterHandlerVisitor::For(Kind()));
    }
    SwitchTaskPanel();
    ActiveBaseElements(!wasChosen);
    Refresh();
}

// Swaps the goals for the explanation of the booster, or back. The direction comes from whether
// the goals are shown now, not from the booster, so it has to be called once for each change of
// the choice.
void BoosterButton::SwitchTaskPanel() {
    constexpr float Seconds = 0.3f;
    HUDController* hud = HUDController::Instance();
    if (!hud || !hud->ProgressPanelTrans) {
        return;
    }
    ui::UITweenMoveAnimation& goals = *hud->ProgressPanelTrans;
    bool explain = goals.isElementShown;
    // A quick second tap can come while the panel still moves, so the running tween is ended
    // before the opposite one starts.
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
    if (SessionAssistant::HasMain()) {
        // UIMatch3Window reads this too: while it is false, the escape button doesn't leave the
        // level.
        SessionAssistant::Main().showHint = !explain;
    }
}

void BoosterButton::OnFinishLevelStart() {
    // An open explanation means that the booster was chosen during the start, so the same switch
    // closes it again.
    if (additionalWindow && additionalWindow->isElementShown) {
        DeselectBooster();
    }
}

// --- tapped

void BoosterButton::OnButtonClickAction() {
    GameController* game = HUDController::Game();
    // Any hold on the input lock stops the tap, including the one this button takes while it
    // sells.
    if (_locked || SessionAssistant::inputLock > 0 || !game || game->IsBoosterLocked(Kind())) {
        return;
    }
    if (game->GetBoosterCount(Kind()) > 0) {
        DeselectBooster();
    } else {
        OfferThree();
    }
}

static ui::UIPopupWindow* FindPopup(const std::string& name) {
    ui::UIMainController* windows = ui::UIMainController::Instance();
    return windows ? windows->GetWindow<ui::UIPopupWindow>(name) : nullptr;
}

// Opens the offer and holds the input lock until it is settled: released on a refusal, after a
// purchase, or after the visit to the bank.
void BoosterButton::OfferThree() {
    auto* offer = dynamic_cast<UIBuyBoosterWindow*>(FindPopup("BuyBooster"));
    if (!offer) {
        return;
    }
    offer->SetData(Kind(), GameController::Instance()->BoostersSettings->GetBoosterPrice(Kind()));
    shopping = SessionAssistant::inputLock.Take("buying a booster");
    // The window can outlive the button, so the callback keeps a Ref and checks it before use.
    offer->OpenPopup([self = Ref(this)](const PopupCallbackParameters& answer) {
        if (!self) {
            return;
        }
        if (answer.CallbackType == PopupCallbackType::Accepted) {
            self->BuyThree();
        } else {
            self->shopping.Release();
        }
        self->Refresh();
    });
}

constexpr int BoostersInAPack = 3;

// Handlers hear of the purchase only when it has succeeded; a failed one changes nothing here.
static bool TryBuy(BoosterType kind) {
    if (!GameController::Instance()->TryBuy3Boosters(kind, BoostersInAPack)) {
        return false;
    }
    EventManager::Notify<IBoosterHandler>(
        [kind](auto& handler) { handler.BuyBooster(kind, BoostersInAPack); });
    return true;
}

void BoosterButton::BuyThree() {
    if (TryBuy(Kind())) {
        shopping.Release();
    } else {
        // The lock stays held on this path, and ShowBankPopup takes over the duty to release it.
        ShowBankPopup();
    }
}

// What was wanted is bought when the player has got enough there.
void BoosterButton::ShowBankPopup() {
    // Awaits UIBankPopup: it opens with buySourceTypeId, buySourceId and its key, unintended.
    ui::UIPopupWindow* bank = FindPopup("BankPopup");
    if (!bank) {
        // With no bank to open, no callback would come to release the lock.
        shopping.Release();
        return;
    }
    bank->OpenPopup([self = Ref(this)](const PopupCallbackParameters&) {
        // The answer itself is ignored: the purchase is simply tried again. As the hold is
        // released afterwards, a second call of this callback buys nothing.
        if (self && self->shopping.Holds()) {
            TryBuy(self->Kind());
            self->shopping.Release();
            self->Refresh();
        }
    });
}

void BoosterButton::ShowComingSoon() {
    auto* windows = ui::UIMainController::Instance();
    if (auto* note = windows->GetWindow<mainscreen::UIComingSoonPopup>(
            core::UIConstants::POPUP_COMING_SOON)) {
        note->SetData(Kind()).OpenWindow();
    }
}

}  // namespace match3
