#include "match3/covers/LockAbility.h"

#include <stdexcept>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(LockAbility, powerSprites)

static int RopesOn(const Slot& slot) {
    auto* rope = slot.GetChip() ? slot.GetChip()->GetAbility<LockAbility>() : nullptr;
    return rope ? rope->GetPower() : 0;
}
static const LayerSign rope('=', "ropes around the piece", &CellData::locks, RopesOn);

void LockAbility::Initialize(int power) {
    if (power < 1) {
        throw std::out_of_range("Power must be > 0!");
    }
    if (power > MaxPower()) {
        throw std::out_of_range("Power must be < power sprites list.");
    }
    _lockType = GetLockType(power);
    _power = power;
    BoardArt::ShowLevel(*this, powerSprites, power);
}

ChipType LockAbility::GetLockType(int level) {
    if (level != 1 && level != 2) {
        throw std::out_of_range("Lock type index must be 1 or 2");
    }
    return level == 1 ? ChipType::OneLevelLock : ChipType::TwoLevelLock;
}

std::string_view LockAbility::GetLockLevelPrefab(ChipType lockType) {
    if (lockType == ChipType::OneLevelLock) {
        return Constants::ONE_LEVEL_LOCK_COLLECT_EFFECT;
    }
    if (lockType == ChipType::TwoLevelLock) {
        return Constants::TWO_LEVEL_LOCK_COLLECT_EFFECT;
    }
    throw std::out_of_range("Lock type must be OneLevelLock or TwoLevelLock");
}

std::string_view LockAbility::CrushEffect() const {
    return Constants::LOCK_CRUSH_EFFECT;
}

bool LockAbility::AttackLock() {
    Show::Effect(CrushEffect(), Object().WorldPosition());
    Show::Sound(Constants::LOCK_CRUSH_SOUND);
    _power = _power - 1;
    if (_power > 0) {
        BoardArt::ShowLevel(*this, powerSprites, _power);
        return true;
    }
    SessionAssistant::Collect(_lockType, *this, GetLockLevelPrefab(_lockType));
    Vanish();
    return true;
}

bool LockAbility::OnExplode(Interact::ExplosionInfo explosion) {
    return !oncePerMove.Lets(explosion) || AttackLock();
}

bool LockAbility::OnMatchNear(int) {
    return !GetChip() || !GetChip()->friable || AttackLock();
}

}  // namespace match3
