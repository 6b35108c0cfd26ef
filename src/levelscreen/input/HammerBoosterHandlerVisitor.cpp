/*
 * Spends the hammer on a tapped cell. The tap starts a routine that locks input, lets the hammer
 * swing for 0.6 s, and only then strikes, pays and returns to normal play.
 */
#include "levelscreen/input/HammerBoosterHandlerVisitor.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/RainbowChip.h"

namespace levelscreen {

using match3::Constants;
using match3::SessionAssistant;
using match3::Show;

FIELDS(HammerBoosterHandlerVisitor)

void HammerBoosterHandlerVisitor::OnClick(engine::Component& item) {
    match3::Slot* slot = match3::Touched::CellOf(item);
    if (slot && !IsSpared(item) && MayApply(*slot)) {
        ApplyHammerBoosterRoutine(slot, dynamic_cast<match3::RainbowChip*>(&item)).Start();
    }
}

engine::Routine HammerBoosterHandlerVisitor::ApplyHammerBoosterRoutine(
    engine::Ref<match3::Slot> slot, engine::Ref<match3::RainbowChip> rainbow) {
    constexpr double HammerEfffectDuration = 0.6, PostEfffectDuration = 0.2;
    match3::BusyHold input = SessionAssistant::inputLock.Take("hammer");
    match3::BusyHold swing = SessionAssistant::animate.Take("hammer");
    Begin();
    // Remembered because the Ref empties itself if the chip goes away during the swing. If it was
    // there and is gone, the check below fails, and the cell's next content isn't struck in its
    // place.
    const bool onRainbow = rainbow;
    const engine::Vec3 place = slot->Object().WorldPosition();
    Show::Effect(Constants::HAMMER_BOOSTER_EFFECT, place);
    Show::Sound(Constants::RAKER_SOUND);
    co_await engine::Seconds(HammerEfffectDuration);
    swing.Release();

    if (slot && onRainbow == bool(rainbow)) {
        SessionAssistant::RaiseEventCount();
        Show::Effect(Constants::HAMMER_BOOSTER_CRUSH_EFFECT, place);
        if (rainbow) {
            RainbowAttack(*rainbow);
        }
        // A rainbow chip costs the hammer in any case; another cell does so only if
        // ProcessBooster() reports true.
        if (onRainbow || slot->ProcessBooster(Kind())) {
            Spend(slot);
        }
    }
    ReturnToNormalPlay();
    co_await engine::Seconds(PostEfffectDuration);
    RefreshButton();
}

}  // namespace levelscreen
