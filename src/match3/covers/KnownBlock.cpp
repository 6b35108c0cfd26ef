#include "match3/covers/KnownBlock.h"

#include <algorithm>
#include <map>

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/covers/Stone.h"
#include "match3/pieces/BoxChip.h"

namespace match3 {

static std::map<int, void (*)(Slot& slot, const CellData& cell)>& KnownBlocks() {
    static std::map<int, void (*)(Slot& slot, const CellData& cell)> blocks;
    return blocks;
}

KnownBlock::KnownBlock(ChipType fruit, void (*place)(Slot& slot, const CellData& cell)) {
    KnownBlocks()[static_cast<int>(fruit)] = place;
}

static void PlaceStone(Slot& slot, const CellData& cell) {
    if (Stone* stone = LayOn<Stone>(slot, Constants::STONE)) {
        stone->level = std::max(cell.boxLevel, 1);
        stone->color = cell.colorBlock;
        stone->Initialize();
    }
}

// Other kinds leave a cell with ground alone.
static void PlaceBlock(Slot& slot, const CellData& cell) {
    auto known = KnownBlocks().find(cell.fruit);
    if (known != KnownBlocks().end()) {
        known->second(slot, cell);
        return;
    }
    bool wanted = cell.blockFull || !cell.oldBlockFull.empty();
    if (!wanted || cell.mud > 0 || !cell.oldMud.empty() || slot.HasBlock()) {
        return;
    }
    if (cell.rock || !cell.oldRock.empty()) {
        PlaceStone(slot, cell);
    } else {
        BoxChip::Place(Constants::BLOCK_CHIP, slot, cell);
    }
}
static const CreationStep generateBlocks(Creation::GenerateBlocks, PlaceBlock);

}  // namespace match3
