#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

class Board;

// Moves that need no shape, because a power-up lies there. Null when there is none at the cell.

// One that can be moved at all.
Chip* FindPowerup(int x, int y, const Board& field, Chip::PowerupType type);

// The first neighbour, from the top on, with which it can change places.
Chip* FindNeighbourFor(const Chip& chip, bool (*fits)(const Chip& neighbour));

// A rainbow's neighbour whose colour it takes, and another rainbow beside it.
Chip* FindPieceBesideRainbow(int x, int y, const Board& field);
Chip* FindRainbowBesideRainbow(int x, int y, const Board& field);

}  // namespace match3
