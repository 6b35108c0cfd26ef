#include "match3/pieces/ColorBall.h"

#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(ColorBall)

static const KnownPiece ball({.name = "ColorBall", .inCells = {ChipType::ColorBall}});
static const PieceLetter ballLetter(
    "O", "ColorBall", "beach ball",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::ColorBall);
        cell.colorBallColor = colour;
    },
    [](const Chip& chip) { return static_cast<const ColorBall&>(chip).targetReactionColor; });

void ColorBall::Initialize(const CellData* cell) {
    TakeColour(cell ? cell->colorBallColor : -1, "ColorBallResource");
}

}  // namespace match3
