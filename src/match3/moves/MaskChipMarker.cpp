/*
 * Compares the pieces in a shape of cells with the one in its centre, and sorts out who takes part
 * when a matched square becomes a bomb.
 */
#include "match3/moves/MaskChipMarker.h"

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"

namespace match3 {

const std::vector<MaskChipMarker>& MaskChipMarker::All() {
    // Built once and not changed afterwards, so a Solution can point to one of these shapes.
    static const std::vector<MaskChipMarker> all(Constants::SquareMap().begin(),
                                                 Constants::SquareMap().end());
    return all;
}

bool MaskChipMarker::Match(int x, int y, const Board& field) const {
    const Chip* centre = field.GetChip(x, y);
    for (Cell cell : map) {
        const Chip* chip = field.GetChip(x + cell.x, y + cell.y);
        // The centre is the first cell of the map, so when it is empty this returns before
        // centre->id is read.
        if (!chip || !chip->IsMatcheble() || chip->id != centre->id) {
            return false;
        }
    }
    return true;
}

std::vector<Chip*> MaskChipMarker::GetAllChips(int x, int y, const Board& field) const {
    std::vector<Chip*> all;
    for (Cell cell : map) {
        all.push_back(field.GetChip(x + cell.x, y + cell.y));
    }
    return all;
}

MaskChipMarker::Collapse MaskChipMarker::GetCollapseChips(const std::vector<Chip*>& all) {
    Collapse collapse;
    int latest = -1;
    for (Chip* chip : all) {
        Slot* slot = chip ? chip->GetSlot() : nullptr;
        if (!slot || !chip->IsMatcheble()) {
            break;
        }
        // A locked piece neither flies nor decides where the bomb appears. If all are locked,
        // chips stays empty and the cell stays (-1, -1).
        if (chip->Has(LockDestroy) || slot->Has(Locked)) {
            continue;
        }
        // Of equals the first counts: with 4, 9 and 9 it is the second piece.
        if (chip->movementID > latest) {
            latest = chip->movementID;
            collapse.powerup = slot->GetCell();
        }
        collapse.chips.push_back(chip);
    }
    return collapse;
}

}  // namespace match3
