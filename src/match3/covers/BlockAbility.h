#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/covers/Cover.h"

namespace match3 {

// A box laid over a piece or a cell. Matches beside it and explosions break one level of it in each
// event on the board.
class BlockAbility : public Cover {
    REFLECTED(Cover)

    std::vector<engine::PictureName> skinList;  // by the levels that are left

    // Throws std::out_of_range for a number that it has no picture for.
    void Initialize(int power);
    void SetPower(int power) override { Initialize(power); }
    int GetPower() const { return _powerLevel; }
    void Attack();

    bool OnExplode(Interact::ExplosionInfo explosion) override;
    bool OnMatchNear(int) override;
    bool OnSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }
    void OnFocused() override;

private:
    int _powerLevel = 0;
    int _eventCountBorn = 0;  // of the last hit
};

}  // namespace match3
