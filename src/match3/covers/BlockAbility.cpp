/*
 * Keeps a box with several levels over a piece or a cell and breaks it level by level. Explosions
 * and matches nearby both end in Attack, which lets one hit through per event and, at the last
 * level, reports the box as collected before it vanishes.
 */
#include "match3/covers/BlockAbility.h"

#include <stdexcept>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BlockAbility, skinList)

void BlockAbility::Initialize(int power) {
    if (power < 1) {
        throw std::out_of_range("Power must be > 0!");
    }
    // The power may equal the number of pictures: with three of them 1 to 3 are valid and 4
    // throws. Both checks come before the change, so a failed call leaves the box as it was.
    if (power > static_cast<int>(skinList.size())) {
        throw std::out_of_range("Power must be < power sprites list.");
    }
    _powerLevel = power;
    BoardArt::ShowLevel(*this, skinList, power);
}

void BlockAbility::Attack() {
    // The count starts at 0, so a box needs an event count above that before its first hit.
    if (_eventCountBorn >= SessionAssistant::EventCount() || !SessionAssistant::IsPlaying()) {
        return;
    }
    _eventCountBorn = SessionAssistant::EventCount();
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect(Constants::BLOCK_CRUSH_EFFECT, Object().WorldPosition());
    --_powerLevel;
    if (_powerLevel > 0) {
        Show::Clip(*this, "attack");
        BoardArt::ShowLevel(*this, skinList, _powerLevel);
        return;
    }
    SessionAssistant::Collect(ChipType::Block, *this, Constants::BLOCK_COLLECT_EFFECT);
    Vanish();
}

bool BlockAbility::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

bool BlockAbility::OnMatchNear(int) {
    Attack();
    return true;
}

void BlockAbility::OnFocused() {
    // Uses up the current event: if the count is 7, the box can be hit from 8 on.
    _eventCountBorn = SessionAssistant::EventCount();
}

}  // namespace match3
