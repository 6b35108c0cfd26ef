#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Registry.h"
#include "match3/board/ChipType.h"
#include "match3/levels/LevelData.h"

namespace match3 {

class Chip;
class Slot;

// Boards as text: a word for each cell, a letter for its piece and signs for what lies above and
// below it. "a" is an apple, "a=" one under a rope, "a*2" one under two layers of ice.
// `scripts/board --letters` lists them all. A piece or a layer brings its own, in its own file,
// with what it means to whoever draws a level:
//
//     static const PieceLetter acorn("Ac", "AcornChip", "acorn",
//                                    [](CellData& cell) { cell.id = 6; });
//     static const LayerSign jelly(
//         '~', "jelly, in levels", [](CellData& cell, int level) { cell.leaf = level; },
//         [](const Slot& slot) { return slot.Get<Jelly>() ? slot.Get<Jelly>()->level : 0; });
class PieceLetter {
public:
    // The piece that is made from that template.
    PieceLetter(std::string_view letter, std::string_view piece, std::string_view meaning,
                void (*write)(CellData& cell), const engine::Claim& claim = {});
    // One that comes in the colours of the fruits, whose letter follows: "Xa" is an apple's box.
    PieceLetter(std::string_view letter, std::string_view piece, std::string_view meaning,
                void (*write)(CellData& cell, int colour), int (*colourOf)(const Chip& chip),
                const engine::Claim& claim = {});

private:
    engine::Registered known;
    engine::Registered describes;
};
class LayerSign {
public:
    // `read` answers 0 where there is none. Without a number behind it a sign means 1.
    LayerSign(char sign, std::string_view meaning, void (*write)(CellData& cell, int level),
              int (*read)(const Slot& slot), const engine::Claim& claim = {});

private:
    engine::Registered known;
};

class BoardLetters {
public:
    // Throws std::invalid_argument for a word that nobody knows.
    static CellData ReadCell(std::string_view word);
    static std::string Describe(const Slot* slot);

    // The number of a plain piece's colour.
    static int ColourOf(std::string_view letter);
    // The kind that a letter means where pieces come out of something: "BB" is a bomb. Throws for
    // those that never do.
    static ChipType KindOf(std::string_view letter);

    // The board as it is now, the top row first; all words are as wide as the longest.
    static std::vector<std::string> DescribeField();

    // A line for each letter and sign, with what it means.
    static std::vector<std::string> Table();
};

}  // namespace match3
