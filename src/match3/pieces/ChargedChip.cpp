#include "match3/pieces/ChargedChip.h"

#include "match3/board/Slot.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(ChargedChip, _interactLimit)

bool ChargedChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Interact();
    }
    return true;
}

bool ChargedChip::DoMatchNear(int) {
    Interact();
    return true;
}

void ChargedChip::Interact() {
    const LevelLogic* level = SessionAssistant::Logic();
    if ((IsFull() && !keepsHits) || !level || !level->IsPlaying() || level->IsFinished()) {
        return;
    }
    ShowCharge(++_interactCounter);
    if (IsFull()) {
        AfterMove::Once(*this, &ChargedChip::Shoot);
    }
}

engine::Routine ChargedChip::Shoot() {
    constexpr double Pause = 0.1;
    co_await engine::Seconds(Pause);
    while (IsFull()) {
        if (!SessionAssistant::Logic()->IsFinished()) {
            co_await ShotRoutine();
        }
        _interactCounter -= _interactLimit;
    }
    ShowCharge(_interactCounter);
}

bool ChargedChip::IsReplaceable(const Slot& slot) {
    return SessionAssistant::CanReplaceChip(slot, Pieces::PlainOnly) &&
           slot.GetChip()->powerup == PowerupType::None && !AimedAt::Anybody(slot) &&
           SessionAssistant::Logic()->CanReplaceItem(slot.GetChip()->id);
}

}  // namespace match3
