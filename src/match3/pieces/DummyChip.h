#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// Fills a cell for what lies over it and gets its hits there, and goes as soon as that goes. So a
// thing over several cells is an ability on the dummies of all of them:
//
//     static void PlacePumpkin(Slot& slot, const CellData& cell) {
//         auto& pumpkin = *ContentAssistant::GetItem<Pumpkin>(Constants::PUMPKIN_CHIP);
//         for (Slot* there : FieldAssistant::Main().GetArea(slot, cell.width, cell.height)) {
//             DummyChip::Place(*there, pumpkin);
//         }
//     }
//     static const KnownPiece pumpkin({.inCells = {ChipType::Pumpkin}, .place = PlacePumpkin});
//
// Its Vanish() frees all the cells.
class DummyChip : public Chip {
    REFLECTED(Chip)

    // What is solid is neverIced and shieldsSteel.
    enum class Solid { No, Yes };
    // Into an empty cell.
    static DummyChip* Place(Slot& slot, Ability& ability, Solid solid = Solid::No);

    void DoFocused() override;
};

}  // namespace match3
