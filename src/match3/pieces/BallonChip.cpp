#include "match3/pieces/BallonChip.h"

#include "engine/base/Format.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BallonChip, flyAwaySettings)

bool BallonChip::DoMatch(Interact::MatchInfo) {
    if (!IsDestroing()) {
        Attack();
    }
    return true;
}

bool BallonChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (!IsDestroing() && oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

void BallonChip::Attack() {
    SetDestroing();
    Slot* slot = GetSlot();
    std::string flight = engine::Format("{0}{1}", Constants::BALLOON_COLLECT_EFFECT_PREFIX, id);
    if (SessionAssistant::Collect(ChipType::Lizard, *this, flight)) {
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
        Show::Sound(Constants::BALLOON_COLLECT_SOUND);
    } else {
        constexpr float SecondsToFlyAway = 2;
        const engine::Vec3 place = Object().WorldPosition();
        Show::Fly(engine::Format("{0}{1}", Constants::BALLOON_FLY_EFFECT_PREFIX, id), place,
                  place + engine::Vec3(10, 10), SecondsToFlyAway);
    }
    ParentRemove();
    Object().Destroy();
}

}  // namespace match3
