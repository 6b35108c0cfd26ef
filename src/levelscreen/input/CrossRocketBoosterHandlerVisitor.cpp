/*
 * Spends the cross rocket on a tapped cell. The tap starts one routine that plays the opening
 * effect, sends a rocket to each of the four sides and deals with the cell itself, then waits
 * until all have landed before normal play returns. The flights run beside it as routines of their
 * own and share only the counter flyingObjects with it.
 */
#include "levelscreen/input/CrossRocketBoosterHandlerVisitor.h"

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/RainbowChip.h"

namespace levelscreen {

using engine::Ref;
using match3::SessionAssistant;
using match3::Show;
using match3::Side;
using match3::Slot;

FIELDS(CrossRocketBoosterHandlerVisitor)

void CrossRocketBoosterHandlerVisitor::OnClick(engine::Component& item) {
    Slot* slot = match3::Touched::CellOf(item);
    if (slot && !IsSpared(item) && MayApply(*slot)) {
        ApplyCrossRocketBoosterRoutine(slot, dynamic_cast<match3::RainbowChip*>(&item)).Start();
    }
}

engine::Routine CrossRocketBoosterHandlerVisitor::ApplyCrossRocketBoosterRoutine(
    Ref<Slot> slot, Ref<match3::RainbowChip> rainbow) {
    constexpr double CrossRocketEfffectDuration = 0.85, PostEfffectDuration = 0.2;
    constexpr float Rest = 0.1f;
    // Both holds are locals of the routine, so they last through its waits and cover the whole
    // flight.
    match3::BusyHold input = SessionAssistant::inputLock.Take("cross rocket");
    match3::BusyHold busy = SessionAssistant::animate.Take("cross rocket");
    Begin();
    Show::Effect(match3::Constants::CROSS_ROCKET_BOOSTER_EFFECT, slot->Object().WorldPosition());
    co_await engine::Seconds(CrossRocketEfffectDuration);

    // Set before the check of the cell: if the cell went away during the effect, nothing flies or
    // is spent, and the wait for zero below ends instead of hanging.
    flyingObjects = 0;
    if (slot) {
        SessionAssistant::RaiseEventCount();
        Show::Sound(match3::Constants::SWAP_ROCKET_FLY);
        for (Side side : {Side::Bottom, Side::Top, Side::Left, Side::Right}) {
            Fly(slot, side).Start();
        }
        // A rainbow chip makes its own attack in place of the usual hit on the cell. The Ref is
        // empty if the tapped thing was something else or is gone by now.
        if (rainbow) {
            RainbowAttack(*rainbow);
        } else {
            slot->ProcessBooster(Kind());
        }
        Spend(slot);
    }
    co_await match3::Utils::WaitFor([this] { return flyingObjects == 0; }, Rest);
    ReturnToNormalPlay();
    co_await engine::Seconds(PostEfffectDuration);
    RefreshButton();
}

// Holes don't stop it, nor do walls.
engine::Routine CrossRocketBoosterHandlerVisitor::Fly(Ref<Slot> start, Side side) {
    constexpr float Speed = 16;                    // units of the board a second
    constexpr float Angles[]{0, 90, -90, 0, 180};  // by side; the picture points to the right
    // Each flight counts itself in here and out after its last cell, so an early way out of this
    // routine would have to lower the count too, or the booster would wait forever.
    ++flyingObjects;
    Show::Effect("CrossRocketFly", start->Object().WorldPosition(), Angles[static_cast<int>(side)]);
    engine::Vec3 place = start->Object().Position();
    for (const Ref<Slot>& slot : match3::FieldAssistant::Main().GetLine(*start, side)) {
        const engine::Vec3 next = slot->Object().Position();
        // The wait follows the real distance, so the speed stays even across gaps: 1 unit takes
        // 0.0625 s, 2 units 0.125 s. The cell is hit only when the rocket gets there.
        co_await engine::Seconds(engine::Distance(place, next) / Speed);
        place = next;
        match3::EventManager::Notify(&match3::IRocketFlightPathEventHandler::OnRocketFly, start->x,
                                     start->y, slot, match3::Utils::ConvertToMoveDirection(side));
        match3::Blast::Hit(*slot, {match3::Interact::Explosion::Fire});
    }
    --flyingObjects;
}

}  // namespace levelscreen
