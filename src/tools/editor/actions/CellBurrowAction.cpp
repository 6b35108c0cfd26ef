/*
 * Places the two ends of a burrow in turn, or removes them together. Both ends carry the same
 * number in rabbitHole, negative at the entrance and positive at the exit, and 0 means none. The
 * new end is written first, as RefuseEndless judges the field with it in place.
 */
#include <algorithm>
#include <cstdlib>
#include <stdexcept>

#include "match3/levels/files/EndlessBurrows.h"
#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/LevelCells.h"

namespace tools {

using match3::CellData;

// Digs a burrow: the first cell is its entrance, the next one its exit. Or fills in both.
class CellBurrowAction : public CellAction {
    REFLECTED(CellAction)

    bool remove = false;

    void DoAction() override {
        if (remove) {
            Remove(Cell().rabbitHole);
        } else if (Cell().rabbitHole == 0) {
            Cell().rabbitHole = Next();
            RefuseEndless();
        }
    }

private:
    bool Has(int end) const {
        return _levelData->levelData.AnyCell(
            [end](const CellData& cell) { return cell.rabbitHole == end; });
    }

    // Finds the lowest number without an exit. In an empty level that gives -1, then 1 to complete
    // the pair, then -2.
    int Next() const {
        int burrow = 1;
        while (Has(burrow)) {
            ++burrow;
        }
        return Has(-burrow) ? burrow : -burrow;
    }

    void RefuseEndless() {
        // Tried on a copy, so the check can't alter the level.
        match3::FieldData tried = _levelData->levelData;
        if (!match3::CloseEndlessBurrows(tried).empty()) {
            // The cell was 0 before, so this undoes the step before the error goes out.
            Cell().rabbitHole = 0;
            throw std::runtime_error("From there, fruit would fall for ever.");
        }
    }

    void Remove(int end) {
        for (CellData* cell : AllCells(_levelData->levelData)) {
            if (std::abs(cell->rabbitHole) == std::abs(end)) {
                cell->rabbitHole = 0;
            }
        }
    }
};
FIELDS(CellBurrowAction, remove)

}  // namespace tools
