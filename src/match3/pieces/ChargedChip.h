#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// Stays in its cell, and nothing breaks it. Matches beside it and explosions charge it, and when it
// is full it shoots as soon as the board is calm. Further hits are lost until it has, or bring
// further shots.
class ChargedChip : public Chip {
    REFLECTED(Chip)

    int _interactLimit = 3;  // hits for a shot

    bool DoMatch(Interact::MatchInfo) override { return true; }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool DoSwap(IHandlerVisitor& visitor, Side side) override { return TellSwap(visitor, side); }

    int Levels() const override { return _interactCounter; }

protected:
    bool keepsHits = false;  // that come while it is full

    void Interact();
    virtual void ShowCharge(int hits) = 0;
    virtual engine::Routine ShotRoutine() = 0;

    // A fruit that may be replaced or covered: no goal waits for it, and nothing flies to it.
    static bool IsReplaceable(const Slot& slot);

private:
    bool IsFull() const { return _interactCounter >= _interactLimit; }
    engine::Routine Shoot();

    int _interactCounter = 0;
};

}  // namespace match3
