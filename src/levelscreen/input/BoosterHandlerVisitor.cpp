/*
 * Holds what the booster visitors have in common: which items they spare, when they may act, and
 * how a booster is spent and put away. For picks the shared visitor of a type, and the other
 * methods ask Kind() which booster they are serving. Begin and MayApply are tied together by
 * coolDownEnd: the first sets it, the second refuses until it has passed. ReturnToNormalPlay
 * deselects the booster and gives control back.
 */
#include "levelscreen/input/BoosterHandlerVisitor.h"

#include "engine/scene/Time.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "levelscreen/hud/BoosterButton.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/input/CrossRocketBoosterHandlerVisitor.h"
#include "levelscreen/input/GloveBoosterHandlerVisitor.h"
#include "levelscreen/input/HammerBoosterHandlerVisitor.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/PathAbility.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/CoffeCup.h"
#include "match3/pieces/ColorBottle.h"
#include "match3/pieces/ExplodingBox.h"
#include "match3/pieces/Lawnmower.h"
#include "match3/pieces/MushroomChip.h"
#include "match3/pieces/WalkingAnimal.h"
#include "match3/powerups/RainbowChip.h"
#include "match3/powerups/SwapRocket.h"

namespace levelscreen {

using game::GameController;
using match3::Touched;

FIELDS(BoosterHandlerVisitor)

match3::IHandlerVisitor& BoosterHandlerVisitor::For(core::BoosterType type) {
    switch (type) {
        case core::BoosterType::Glove:
            return ControlAssistant::Shared<GloveBoosterHandlerVisitor>();
        case core::BoosterType::CrossRocket:
            return ControlAssistant::Shared<CrossRocketBoosterHandlerVisitor>();
        // Any other type is treated as the hammer; IsSpared and ButtonOf fall back in the same
        // way, so a new type needs a case in all three.
        default:
            return ControlAssistant::Shared<HammerBoosterHandlerVisitor>();
    }
}

bool BoosterHandlerVisitor::IsSpared(const engine::Component& item) const {
    // These are spared by every booster, whatever its kind; the switch below adds what only some
    // of them spare.
    if (Touched::IsOneOf<match3::ColorBottle, match3::Lawnmower, match3::Panther, match3::Kangaroo,
                         match3::PlaidAbility>(item)) {
        return true;
    }
    // The lists differ on purpose of kind: an ExplodingBox is spared by the hammer but not by the
    // cross rocket, and IceAbility only by the glove.
    switch (Kind()) {
        case core::BoosterType::Glove:
            return Touched::IsOneOf<match3::IceAbility, match3::KangarooTargetAbility>(item);
        case core::BoosterType::CrossRocket:
            return Touched::IsOneOf<match3::SwapRocket, match3::MushroomChip, match3::CoffeCup,
                                    match3::PantherTargetAbility, match3::KangarooTargetAbility>(
                item);
        default:
            return Touched::IsOneOf<match3::SwapRocket, match3::MushroomChip, match3::ExplodingBox>(
                item);
    }
}

bool BoosterHandlerVisitor::MayApply(const match3::Slot& slot) {
    // Comes before the tests, so it runs even when the answer is no.
    boosterApplay();
    return engine::Time::RealNow() > coolDownEnd && Touched::TakesBooster(slot) &&
           match3::SessionAssistant::CanIWait();
}

// Null without a HUD, so callers have to test the result.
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
    // Begun at 10.0, the next booster may apply only after 11.4. The end is measured with RealNow,
    // the clock that MayApply compares it with.
    coolDownEnd = engine::Time::RealNow() + CoolDown;
    game::Boosters* boosters = game::Boosters::Instance();
    BoosterButton* button = ButtonOf(Kind());
    // The panel is switched only while the booster is still selected, so Begin has to come before
    // ReturnToNormalPlay, which deselects it.
    if (button && boosters && boosters->IsBoosterSelected(Kind())) {
        button->SwitchTaskPanel();
    }
}

void BoosterHandlerVisitor::Spend(match3::Slot* slot) const {
    if (GameController::HasInstance()) {
        match3::UseBooster(Kind(), slot);
    }
    // A booster counts as the first move. This happens without a game controller too, when
    // UseBooster isn't called.
    match3::SessionAssistant::Logic()->ProcessFirstMove();
}

void BoosterHandlerVisitor::ReturnToNormalPlay() const {
    if (game::Boosters* boosters = game::Boosters::Instance()) {
        // Deselected before normal play begins, so the booster no longer counts as selected when
        // control passes on.
        boosters->DeselectBooster(Kind());
    }
    ControlAssistant::Main().BeginNormalPlay();
}

void BoosterHandlerVisitor::RefreshButton() const {
    if (BoosterButton* button = ButtonOf(Kind())) {
        button->Refresh();
    }
}

void BoosterHandlerVisitor::RainbowAttack(match3::RainbowChip& rainbow) {
    // No swapped chip gives an id here, so it is taken from the field through GetMaxCountId.
    rainbow.Collect(match3::FieldAssistant::Main().GetMaxCountId(), nullptr);
}

}  // namespace levelscreen
