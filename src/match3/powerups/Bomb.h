#pragma once

#include <memory>

#include "match3/board/Constants.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/IExplosion.h"

namespace match3 {

// What four and more pieces of a colour leave behind. It goes off when it is matched, hit, swapped
// or tapped twice, and stays in its cell until its explosion is over.
class Bomb : public Chip {
    REFLECTED(Chip)

    int Radius = 0;  // 0 to 3
    int Energy = 2;  // for the level's bottle
    bool isIgnoreEnergy = false;
    bool IsExplosionOnce = false;  // breaks at most one level of a thing in each move

    // A tutorial plays a match and wants no taps.
    static inline bool LockDoubleTapForBomb = false;

    // Once; after that nothing stops it.
    void Attack(Notify notify);
    void DestroyChip(Notify notify) override { Attack(notify); }

    // Two swapped bombs go off as one.
    void SetExplosion(std::shared_ptr<const IExplosion> explosion) { _explosion = explosion; }
    const Constants::Map& GetExplosionMap() const { return Constants::GetExplosionMap(Radius); }
    Interact::ExplosionInfo GetExplosionInfo() const {
        return {Interact::Explosion::Fire, IsExplosionOnce};
    }

    void CountForGoals() const;
    void GiveEnergy();

    void CreateWithoutSound() { withoutSound = true; }

    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override;
    void DoFocused() override;
    void DoUnfocused() override;

    void WhenCreated() override;
    void WhenStarted() override;

private:
    engine::Routine Explode(Notify notify);
    void ShowFuse(bool burning);

    std::shared_ptr<const IExplosion> _explosion;
    bool _explodeProcessing = false;
    bool withoutSound = false;
};

}  // namespace match3
