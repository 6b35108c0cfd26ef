#pragma once

#include <vector>

#include "core/types/BoosterType.h"
#include "core/types/PopupCallbackParameters.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "match3/board/BusyCounter.h"
#include "shop/Bank.h"
#include "ui/anim/UITweenMoveAnimation.h"

namespace levelscreen {

// Lets the player choose one of the boosters that are used in a level, or sells three of them. Once
// it is chosen, the board is dark and a touch on it belongs to the booster, which is then spent by
// whoever takes that touch.
class BoosterButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> highlight;  // pulses while it is chosen
    engine::Ref<engine::SceneObject> plusIcon;
    engine::Ref<engine::SceneObject> counterIcon;
    engine::Ref<engine::Label> counterText;
    engine::Ref<engine::Button> button;
    engine::Ref<engine::SceneObject> lockedButtonPref;
    bool _locked = false;                                    // taps do nothing
    engine::Ref<ui::UITweenMoveAnimation> additionalWindow;  // explains it, in place of the goals
    engine::Ref<engine::SceneObject> blackImage;
    engine::Ref<engine::SceneObject> mask;        // keeps the button in the light
    engine::Refs<engine::Button> disableButtons;  // while it is chosen
    shop::PurchaseSource source;

    virtual core::BoosterType Kind() const { return core::BoosterType::Hammer; }

    bool IsChosen() const;  // it waits for a cell
    void Refresh();
    void OnButtonClickAction();
    void DeselectBooster();  // or chooses it
    void SwitchTaskPanel();
    void ActiveBaseElements(bool active);
    void SetInteractable(bool value);
    void Disable() { _locked = true; }
    void Enable() { _locked = false; }
    void OnFinishLevelStart();
    void ShowComingSoon();  // not at the player's level yet

    void WhenStarted() override;

private:
    void ShowCount();
    void Pulse(bool on);
    void OfferThree();
    void OnOfferAnswered(const core::PopupCallbackParameters& answer);
    void ShowBankPopup();
    void ComeBackFromBank();
    void EndShopping();

    engine::Tween _highlightSq;
    match3::BusyHold shopping;  // the player must wait
};

class HammerBoosterButton : public BoosterButton {
    REFLECTED(BoosterButton)
};

class GloveBoosterButton : public BoosterButton {
    REFLECTED(BoosterButton)
    core::BoosterType Kind() const override { return core::BoosterType::Glove; }
};

class CrossRocketBoosterButton : public BoosterButton {
    REFLECTED(BoosterButton)
    core::BoosterType Kind() const override { return core::BoosterType::CrossRocket; }
};

}  // namespace levelscreen
