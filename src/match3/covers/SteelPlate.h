#pragma once

#include "match3/covers/Jelly.h"

namespace match3 {

// A plate below a piece that only explosions and rainbows break, and that many pieces shield.
class SteelPlate : public Jelly {
    REFLECTED(Jelly)
    static constexpr Layer Place = Layer::SteelPlate;

    bool ProcessExplodeIn(Interact::ExplosionInfo explosion) override;
    // What a rainbow strikes breaks, whatever lies above it.
    void OnExplode() { JellyCrush().Start(); }
    // Rainbows alone break it by going.
    void OnChipDestroy(Slot* targetSlot) override;

protected:
    Crush GetCrush() const override;

private:
    bool IsShielded() const;
};

}  // namespace match3
