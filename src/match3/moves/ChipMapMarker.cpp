#include "match3/moves/ChipMapMarker.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"

namespace match3 {

bool SideSwapUnlocked(Side side, const Slot& centre) {
    const Slot* neighbour = centre.GetNearSlot(side);
    if (!neighbour || centre.HasWall(side) || !SwapUnlocked(centre) || !SwapUnlocked(*neighbour)) {
        return false;
    }
    const Chip* chip = neighbour->GetChip();
    return !chip || SwapUnlocked(*chip);
}

bool ChipMapMarker::Match(int x, int y, const Board& field) const {
    const Slot* centre = field.GetSlot(x, y);
    if (!centre || !SideSwapUnlocked(swapSide, *centre)) {
        return false;
    }
    const Chip* chip = centre->GetChip();
    if (chip && !SwapUnlocked(*chip)) {
        return false;
    }
    return CheckMap(x, y, field, chip && chip->IsMatcheble() ? chip->id : -1);
}

bool ChipMapMarker::CheckMap(int x, int y, const Board& field, int ignoreColor) const {
    int colour = -1;
    for (Cell cell : map) {
        const Chip* chip = field.GetChip(x + cell.x, y + cell.y);
        if (!chip || chip->id == ignoreColor || (colour != -1 && chip->id != colour) ||
            !chip->IsMatcheble()) {
            return false;
        }
        colour = chip->id;
    }
    return !map.empty();
}

std::vector<Chip*> ChipMapMarker::GetChips(int x, int y, const Board& field) const {
    std::vector<Chip*> chips;
    for (Cell cell : map) {
        chips.push_back(field.GetChip(x + cell.x, y + cell.y));
    }
    return chips;
}

}  // namespace match3
