#include "match3/levels/BoardLetters.h"
#include "match3/levels/LevelData.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

// Fills a cell in which nothing is played. All that it is stands in its row.
static const KnownPiece empty({.name = "EmptyChip", .inCells = {20}});
static const PieceLetter emptyLetter("Em", "EmptyChip", [](CellData& cell) { cell.id = 20; });

}  // namespace match3
