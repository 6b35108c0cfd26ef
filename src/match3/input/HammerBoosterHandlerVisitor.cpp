/*
 * Carries out a hammer strike from the tap to the refreshed button. OnClick filters the tap and
 * starts a routine, which holds input, plays the swing, strikes and gives control back to normal
 * play.
 */
#include "match3/input/HammerBoosterHandlerVisitor.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/RainbowChip.h"

namespace match3 {

FIELDS(HammerBoosterHandlerVisitor)

void HammerBoosterHandlerVisitor::OnClick(engine::Component& item) {
    Slot* slot = Touched::CellOf(item);
    // MayApply comes last because it needs a cell. A tap on one of the listed pieces is ignored
    // and costs nothing.
    if (slot &&
        !Touched::IsOneOf(item, {"SwapRocket", "MushroomChip", "ColorBottle", "Lawnmower",
                                 "Panther", "Kangaroo", "ExplodingBox", "PlaidAbility"}) &&
        MayApply(*slot)) {
        ApplyHammerBoosterRoutine(slot, dynamic_cast<RainbowChip*>(&item)).Start();
    }
}

engine::Routine HammerBoosterHandlerVisitor::ApplyHammerBoosterRoutine(
    engine::Ref<Slot> slot, engine::Ref<RainbowChip> rainbow) {
    constexpr double HammerEfffectDuration = 0.6, PostEfffectDuration = 0.2;
    BusyHold input = SessionAssistant::inputLock.Take("hammer");
    BusyHold swing = SessionAssistant::animate.Take("hammer");
    Begin();
    const bool onRainbow = rainbow;
    // Kept from before the wait, because the slot may be gone when the second effect needs it.
    const engine::Vec3 place = slot->Object().WorldPosition();
    Show::Effect(Constants::HAMMER_BOOSTER_EFFECT, place);
    Show::Sound(Constants::RAKER_SOUND);
    co_await engine::Seconds(HammerEfffectDuration);
    swing.Release();

    // If the rainbow disappeared during the swing, onRainbow is true but the Ref is empty: nothing
    // is struck and nothing spent.
    if (slot && onRainbow == bool(rainbow)) {
        SessionAssistant::RaiseEventCount();
        Show::Effect(Constants::HAMMER_BOOSTER_CRUSH_EFFECT, place);
        if (rainbow) {
            RainbowAttack(*rainbow);
        }
        // A rainbow always counts as a hit; any other cell costs the booster only if
        // ProcessBooster accepts it.
        if (onRainbow || slot->ProcessBooster(Kind())) {
            Spend(slot);
        }
    }
    ReturnToNormalPlay();
    co_await engine::Seconds(PostEfffectDuration);
    RefreshButton();
}

}  // namespace match3
