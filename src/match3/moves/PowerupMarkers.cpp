/*
 * Finds power-ups that can be moved, and the piece that a rainbow could be swapped with.
 * FindPowerup checks the given cell, FindNeighbourFor walks the sides of a piece, and the two
 * rainbow searches join them: first the cell, then its neighbours by a test of their own.
 */
#include "match3/moves/PowerupMarkers.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/ChipMapMarker.h"
#include "match3/moves/SwapExtension.h"

namespace match3 {

Chip* FindPowerup(int x, int y, const Board& field, Chip::PowerupType type) {
    const Slot* slot = field.GetSlot(x, y);
    Chip* chip = slot ? slot->GetChip() : nullptr;
    bool found = chip && chip->powerup == type && SwapUnlocked(*chip) && SwapUnlocked(*slot);
    return found ? chip : nullptr;
}

Chip* FindNeighbourFor(const Chip& chip, bool (*fits)(const Chip& neighbour)) {
    for (Side side : Utils::straightSides) {
        // The next line uses the near slot without a null check, so a side without one has to fail
        // this test.
        if (SideSwapUnlocked(side, *chip.GetSlot())) {
            Chip* neighbour = chip.GetSlot()->GetNearSlot(side)->GetChip();
            if (neighbour && fits(*neighbour)) {
                return neighbour;
            }
        }
    }
    return nullptr;
}

Chip* FindPieceBesideRainbow(int x, int y, const Board& field) {
    Chip* rainbow = FindPowerup(x, y, field, Chip::PowerupType::Rainbow);
    return rainbow ? FindNeighbourFor(*rainbow, [](const Chip& one) { return one.IsMatcheble(); })
                   : nullptr;
}

Chip* FindRainbowBesideRainbow(int x, int y, const Board& field) {
    Chip* rainbow = FindPowerup(x, y, field, Chip::PowerupType::Rainbow);
    auto isRainbow = [](const Chip& one) { return one.powerup == Chip::PowerupType::Rainbow; };
    return rainbow ? FindNeighbourFor(*rainbow, isRainbow) : nullptr;
}

}  // namespace match3
