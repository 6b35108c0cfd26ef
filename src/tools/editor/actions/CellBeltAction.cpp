/*
 * Adds the chosen cell to a belt, or clears the belt it belongs to. A belt is the set of cells
 * with the same streamNum, and streamLenght is the cell's place along it, counted from 1; 0 in
 * streamNum means no belt. A cell already on a belt is left alone unless remove is set.
 */
#include <algorithm>

#include "tools/editor/actions/CellAction.h"
#include "tools/editor/actions/LevelCells.h"

namespace tools {

using match3::CellData;

// Lays a belt cell by cell: beside the end of one it goes on, elsewhere the next one begins. Or
// takes the whole belt away.
class CellBeltAction : public CellAction {
    REFLECTED(CellAction)

    bool remove = false;

    void DoAction() override {
        if (remove) {
            Remove(Cell().streamNum);
        } else if (Cell().streamNum == 0) {
            Lay();
        }
    }

private:
    void Lay() {
        int last = 0;
        for (const CellData* cell : AllCells(_levelData->levelData)) {
            last = std::max(last, cell->streamNum);
        }
        // First taken as a new belt, one above the highest number in use: with belts 1 and 3 it is
        // 4.
        Cell().streamNum = last + 1;
        Cell().streamLenght = 1;
        for (const CellData* cell : CellsBeside(_levelData->levelData, _x, _y)) {
            // Only the last cell of a belt can be continued. Beside cell 3 of a belt 2 that is 3
            // long, this one becomes cell 4 of belt 2. The first such neighbour wins.
            if (cell->streamNum > 0 && cell->streamLenght == EndOf(cell->streamNum)) {
                Cell().streamNum = cell->streamNum;
                Cell().streamLenght = cell->streamLenght + 1;
                return;
            }
        }
    }

    int EndOf(int belt) const {
        int end = 0;
        for (const CellData* cell : AllCells(_levelData->levelData)) {
            end = cell->streamNum == belt ? std::max(end, cell->streamLenght) : end;
        }
        return end;
    }

    void Remove(int belt) {
        for (CellData* cell : AllCells(_levelData->levelData)) {
            if (cell->streamNum == belt) {
                cell->streamNum = cell->streamLenght = 0;
            }
        }
    }
};
FIELDS(CellBeltAction, remove)

}  // namespace tools
