#include "match3/pieces/BallonChip.h"

#include "engine/base/Format.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BallonChip, flyAwaySettings)

// In a level that begins with them each sits over a hole.
template <int Colour>
static void WriteLizard(CellData& cell) {
    cell.fruit = Colour;
    cell.lizardBirth = true;
    cell.lizardColor = -1;
}
static const PieceLetter ballonLetters[]{
    {"Lo", "Lizard0", "lizard on a balloon, over its hole", WriteLizard<0>},
    {"La", "Lizard1", "the same, red", WriteLizard<1>},
    {"Lb", "Lizard2", "the same, blue", WriteLizard<2>},
    {"Ll", "Lizard3", "the same, yellow", WriteLizard<3>},
    {"Lg", "Lizard4", "the same, violet", WriteLizard<4>},
    {"Lp", "Lizard5", "the same, green", WriteLizard<5>},
};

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
