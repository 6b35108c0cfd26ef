#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// An acorn: whatever hits it or matches beside it collects it.
class AcornChip : public Chip {
    REFLECTED(Chip)

    bool inShell = false;  // it comes in a prickly shell of ice

    void Initialize(const CellData* cell) override;
    void DestroyChip(Notify notify) override;
    void DoFocused() override;

    bool DoMatch(Interact::MatchInfo) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    engine::Routine Break();
};

}  // namespace match3
