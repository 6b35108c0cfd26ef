/*
 * Answers a charge with a rocket to the cell that DragonRocketMiniLogic picks. ShotRoutine()
 * starts Launch() and doesn't wait for it: the one shows the next rocket in the box while the
 * other carries the flight and the hit.
 */
#include "match3/pieces/FireworkBox.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/levels/mechanics/DragonRocketMiniLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/powerups/Blast.h"

namespace match3 {

FIELDS(FireworkBox, flyDuration)

constexpr double SecondsToLight = 0.33;

static const KnownPiece fireworkBox({.name = "FireworkBox",
                                     .inCells = {ChipType::FireworkBox},
                                     .staysForEver = true});
static const PieceLetter letter("Fi", "FireworkBox", "box that launches rockets",
                                [](CellData& cell) {
                                    cell.id = static_cast<int>(ChipType::FireworkBox);
                                });

engine::Routine FireworkBox::ShotRoutine() {
    SessionAssistant::RaiseEventCount();
    auto* targets = SessionAssistant::Logic()->GetMatch3MiniLogic<DragonRocketMiniLogic>();
    // Without a target no rocket is lit and the routine ends at once.
    if (Slot* target = targets->GetTargetForRocket()) {
        // Both routines wait SecondsToLight from the same moment, so the next rocket shows up just
        // as this one leaves.
        Launch(target).Start();
        co_await engine::Seconds(SecondsToLight);
        co_await engine::Seconds(Show::Clip(*this, Constants::FIREWORK_SHOW_ANIM));
    }
}

engine::Routine FireworkBox::Launch(engine::Ref<Slot> target) {
    // Launch() needs a hold of its own, since ShotRoutine() can be over before the hit. This hold
    // and the mark on the target both last until the routine ends.
    BusyHold busy = SessionAssistant::matching.Take("rocket out of a box");
    AimedAt aimed(*target);
    EventManager::Notify(&IDragonEventHandler::OnDragonTarget, target);
    Show::Clip(*this, Constants::FIREWORK_START_ANIM);
    co_await engine::Seconds(SecondsToLight);
    const engine::Vec3 goal = target->Object().WorldPosition();
    Show::Sound(Constants::ROCKET_FLY_SOUND);
    Show::Fly(Constants::FIREWORK_ROCKET, Object().WorldPosition(), goal, flyDuration);
    // The flight takes the same time at every distance. With flyDuration at 1 the hit comes 1.33 s
    // after the launch.
    co_await engine::Seconds(flyDuration);
    Show::Sound(Constants::FIREWORK_SMASH);
    Show::Effect(Constants::FIREWORK_BOOM_EFFECT, goal);
    Blast::TellActivation(GetSlot(), target);
    target->ProcessExplode({Interact::Explosion::FireRocket});
}

}  // namespace match3
