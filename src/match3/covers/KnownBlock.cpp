#include "match3/covers/KnownBlock.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/covers/Stone.h"
#include "match3/pieces/BoxChip.h"

namespace match3 {

using Blocks = engine::Registry<int, void (*)(Slot& slot, const CellData& cell)>;

static Blocks& KnownBlocks() {
    static Blocks blocks("the block");
    return blocks;
}

KnownBlock::KnownBlock(ChipType fruit, void (*place)(Slot& slot, const CellData& cell),
                       const engine::Claim& claim)
    : known(KnownBlocks().Add(static_cast<int>(fruit), place, claim)) {}

static void PlaceStone(Slot& slot, const CellData& cell) {
    if (Stone* stone = LayOn<Stone>(slot, Constants::STONE)) {
        stone->level = std::max(cell.boxLevel, 1);
        stone->color = cell.colorBlock;
        stone->Initialize();
    }
}

// Other kinds leave a cell with ground alone.
static void PlaceBlock(Slot& slot, const CellData& cell) {
    if (auto* place = KnownBlocks().Find(cell.fruit)) {
        (*place)(slot, cell);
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
