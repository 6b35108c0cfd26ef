#include "match3/covers/MultiBlock.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/KnownBlock.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(MultiBlock, width, height)

static void PlaceMultiBlock(Slot& slot, const CellData& cell) {
    if (auto* block = LayOn<MultiBlock>(slot, Constants::MULTY_SLOT_BLOCK)) {
        block->width = cell.width;
        block->height = cell.height;
        block->level = std::max(cell.boxLevel, 1);
        block->Initialize();
    }
}
static const KnownBlock multiBlock(ChipType::MultiSlotBlock, PlaceMultiBlock);
static const PieceLetter multiBlockLetter("Cr", "MultiSlotBlock",
                                          "crate over four cells, the upper left one",
                                          [](CellData& cell) {
                                              cell.fruit =
                                                  static_cast<int>(ChipType::MultiSlotBlock);
                                              cell.width = cell.height = 2;
                                          });

// Its picture is one for all cells together.
void MultiBlock::Initialize() {
    if (engine::SceneObject* art = Object().Child("art")) {
        auto across = static_cast<float>(width), upright = static_cast<float>(height);
        art->SetScale({across, upright, 1});
        art->SetPosition(engine::Vec3(across - 1, 1 - upright) * (Board::slotOffset / 2));
    }
    ShowLevel();
    SetBlockArea();
}

void MultiBlock::SetBlockArea() {
    for (Slot* there : FieldAssistant::Main().GetArea(*slot, width, height)) {
        cells.emplace_back(*there);
        there->Put(*this);
    }
}

void MultiBlock::TryCrush() {
    if (level <= 0) {
        return;
    }
    Show::Effect(Constants::GROUND_CRUSH_EFFECT, Object().WorldPosition());
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    --level;
    if (level > 0) {
        ShowLevel();
        return;
    }
    cells.clear();
    Object().Destroy();
}

}  // namespace match3
