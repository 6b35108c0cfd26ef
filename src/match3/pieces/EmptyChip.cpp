#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelData.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

// Fills a cell in which nothing is played. All that it is stands in its row.
static const KnownPiece empty({.name = "EmptyChip",
                               .inCells = {ChipType::Empty},
                               .staysForEver = true});
static const PieceLetter emptyLetter("Em", "EmptyChip", "a place that stays empty",
                                     [](CellData& cell) {
                                         cell.id = static_cast<int>(ChipType::Empty);
                                     });

}  // namespace match3
