#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "match3/levels/LevelData.h"

namespace match3 {

class Chip;
class Slot;

// Boards as text: a word for each cell, a letter for its piece and signs for what lies above and
// below it. "a" is an apple, "a=" one under a rope, "a*2" one under two layers of ice.
// docs/boards.md lists them all. A piece or a layer brings its own, in its own file:
//
//     static const PieceLetter acorn("Ac", "AcornChip", [](CellData& cell) { cell.id = 6; });
//     static const LayerSign jelly(
//         '~', [](CellData& cell, int level) { cell.leaf = level; },
//         [](const Slot& slot) { return slot.Get<Jelly>() ? slot.Get<Jelly>()->level : 0; });
struct PieceLetter {
    // The piece that is made from that template.
    PieceLetter(std::string_view letter, std::string_view piece, void (*write)(CellData& cell));
    // One that comes in the colours of the fruits, whose letter follows: "Xa" is an apple's box.
    PieceLetter(std::string_view letter, std::string_view piece,
                void (*write)(CellData& cell, int colour), int (*colourOf)(const Chip& chip));
};
struct LayerSign {
    // `read` answers 0 where there is none. Without a number behind it a sign means 1.
    LayerSign(char sign, void (*write)(CellData& cell, int level), int (*read)(const Slot& slot));
};

class BoardLetters {
public:
    // Throws std::invalid_argument for a word that nobody knows.
    static CellData ReadCell(std::string_view word);
    static std::string Describe(const Slot* slot);

    // The number of a plain piece's colour.
    static int ColourOf(std::string_view letter);

    // The board as it is now, the top row first; all words are as wide as the longest.
    static std::vector<std::string> DescribeField();
};

}  // namespace match3
