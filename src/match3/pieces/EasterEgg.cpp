/*
 * Registers the egg as a piece and as a board letter: the letter stores the colour in cell.fruit,
 * and Initialize() hands it to TakeColour(), or -1 when there is no cell.
 */
#include "match3/pieces/EasterEgg.h"

#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(EasterEgg)

static const KnownPiece egg({.name = "EasterEgg", .inCells = {ChipType::EasterEgg}});
static const PieceLetter eggLetter(
    "E", "EasterEgg", "Easter egg",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::EasterEgg);
        cell.fruit = colour;
    },
    [](const Chip& chip) { return static_cast<const EasterEgg&>(chip).targetReactionColor; });

void EasterEgg::Initialize(const CellData* cell) {
    TakeColour(cell ? cell->fruit : -1, "EasterEggResource");
}

}  // namespace match3
