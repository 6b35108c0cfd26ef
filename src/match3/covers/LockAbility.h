#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/ChipType.h"
#include "match3/covers/Cover.h"

namespace match3 {

// A rope that ties a piece to its cell, once or twice. Each hit tears one; the last counts for the
// goal of the ropes that were tied as often.
class LockAbility : public Cover {
    REFLECTED(Cover)

    std::vector<engine::PictureName> powerSprites;  // by the ropes that are left

    LockAbility() { SetLocks(LockSwap | LockDestroy | LockGravity | LockReplace); }

    // Throws std::out_of_range for a number that it has no picture or no goal for.
    void Initialize(int power);
    void SetPower(int power) override { Initialize(power); }
    int GetPower() const { return _power; }
    int MaxPower() const { return static_cast<int>(powerSprites.size()); }
    bool AttackLock();

    static ChipType GetLockType(int level);
    static std::string_view GetLockLevelPrefab(ChipType lockType);  // the effect that flies

    bool HoldsPiece() const override { return true; }

    bool OnMatch(Interact::MatchInfo) override { return AttackLock(); }
    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool OnSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }

protected:
    virtual std::string_view CrushEffect() const;

private:
    Watched<int> _power = 0;
    ChipType _lockType = ChipType::OneLevelLock;
};

}  // namespace match3
