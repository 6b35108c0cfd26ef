#pragma once

namespace match3 {

class MaskChipMarker;

// One match on the board.
struct Solution {
    int count = 0;      // pieces; 0: there is none
    int potencial = 0;  // what it is worth
    int id = 0;
    int x = 0;  // the piece that was asked
    int y = 0;

    // A line through it, upright or across, and how many pieces of its kind go on from it.
    bool v = false;
    bool h = false;
    int posV = 0;  // upwards
    int negV = 0;
    int posH = 0;  // to the right
    int negH = 0;

    // Or a square.
    bool isSquare = false;
    const MaskChipMarker* marker = nullptr;
};

}  // namespace match3
