/*
 * Gives the booster handlers the steps they share. For picks the handler of a booster type, and
 * MayApply decides whether a tap may start it. The hammer's routine shows the order of the rest:
 * Begin, the strike, Spend if something was hit, ReturnToNormalPlay and last RefreshButton. Kind()
 * of the derived class tells those steps which booster they serve, and coolDownEnd links Begin to
 * the next MayApply.
 */
#include "match3/input/BoosterHandlerVisitor.h"

#include "engine/scene/Time.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/hud/BoosterButton.h"
#include "match3/hud/HUDController.h"
#include "match3/input/CrossRocketBoosterHandlerVisitor.h"
#include "match3/input/GloveBoosterHandlerVisitor.h"
#include "match3/input/HammerBoosterHandlerVisitor.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/RainbowChip.h"

namespace match3 {

using game::GameController;

FIELDS(BoosterHandlerVisitor)

IHandlerVisitor& BoosterHandlerVisitor::For(core::BoosterType type) {
    switch (type) {
        case core::BoosterType::Glove:
            return ControlAssistant::Shared<GloveBoosterHandlerVisitor>();
        case core::BoosterType::CrossRocket:
            return ControlAssistant::Shared<CrossRocketBoosterHandlerVisitor>();
        // Types without a handler of their own get the hammer; ButtonOf falls back in the same
        // way.
        default:
            return ControlAssistant::Shared<HammerBoosterHandlerVisitor>();
    }
}

bool BoosterHandlerVisitor::MayApply(const Slot& slot) {
    boosterApplay();
    return engine::Time::RealNow() > coolDownEnd && Touched::TakesBooster(slot) &&
           SessionAssistant::CanIWait();
}

// Null without a HUD, so callers test the button before they use it.
static BoosterButton* ButtonOf(core::BoosterType type) {
    HUDController* hud = HUDController::Instance();
    if (!hud) {
        return nullptr;
    }
    return type == core::BoosterType::Glove         ? hud->gloveButton
           : type == core::BoosterType::CrossRocket ? hud->crossRocketButton
                                                    : hud->hammerButton;
}

void BoosterHandlerVisitor::Begin() {
    constexpr double CoolDown = 1.4;
    // Blocks the next use for 1.4 seconds: begun at 10.0, MayApply refuses until the clock has
    // passed 11.4.
    coolDownEnd = engine::Time::RealNow() + CoolDown;
    game::Boosters* boosters = game::Boosters::Instance();
    BoosterButton* button = ButtonOf(Kind());
    if (button && boosters && boosters->IsBoosterSelected(Kind())) {
        button->SwitchTaskPanel();
    }
}

// Call it only once the booster has done its work, since this is what uses it up. The first move
// is reported even when there is no GameController to charge.
void BoosterHandlerVisitor::Spend(Slot* slot) const {
    if (GameController::HasInstance()) {
        match3::UseBooster(Kind(), slot);
    }
    SessionAssistant::Logic()->ProcessFirstMove();
}

void BoosterHandlerVisitor::ReturnToNormalPlay() const {
    if (game::Boosters* boosters = game::Boosters::Instance()) {
        boosters->DeselectBooster(Kind());
    }
    ControlAssistant::Main().BeginNormalPlay();
}

void BoosterHandlerVisitor::RefreshButton() const {
    if (BoosterButton* button = ButtonOf(Kind())) {
        button->Refresh();
    }
}

// The rainbow gets the id that GetMaxCountId reports for the board, since no partner piece was
// swapped with it.
void BoosterHandlerVisitor::RainbowAttack(RainbowChip& rainbow) {
    rainbow.Collect(FieldAssistant::Main().GetMaxCountId(), nullptr);
}

}  // namespace match3
