#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Registry.h"
#include "match3/board/ChipType.h"
#include "match3/levels/files/LevelData.h"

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
//         '~', "jelly, in levels", &CellData::leaf,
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
// The number behind a sign is 1 where none stands. Whoever reads it answers 0 where there is no
// layer: `levelIn` for a level that is written down, `read` for the board.
class LayerSign {
public:
    LayerSign(char sign, std::string_view meaning, int CellData::* layers,
              int (*read)(const Slot& slot), const engine::Claim& claim = {});
    LayerSign(char sign, std::string_view meaning, bool CellData::* isThere,
              int (*read)(const Slot& slot), const engine::Claim& claim = {});
    LayerSign(char sign, std::string_view meaning, void (*write)(CellData& cell, int level),
              int (*levelIn)(const CellData& cell), int (*read)(const Slot& slot),
              const engine::Claim& claim = {});

private:
    engine::Registered known;
};

class BoardLetters {
public:
    // Throws std::invalid_argument for a word that nobody knows.
    static CellData ReadCell(std::string_view word);
    // The word that tells most of a cell, and of several that do the one before, or the shortest.
    // What letters don't tell isn't in it.
    static std::string WordFor(const CellData& cell, std::string_view before = ".");
    // The shortest one for a piece whose cell fits; "" when there is none.
    static std::string FindWord(const std::function<bool(const CellData& cell)>& fits);
    static std::string Describe(const Slot* slot);

    // The number of a plain piece's colour.
    static int ColourOf(std::string_view letter);
    // The kind that a letter means where pieces come out of something: "BB" is a bomb. Throws for
    // those that never do.
    static ChipType KindOf(std::string_view letter);
    static std::string WordFor(ChipType kind);  // "" when none means it

    // The board as it is now, the top row first; all words are as wide as the longest.
    static std::vector<std::string> DescribeField();

    // A line for each letter and sign, with what it means.
    static std::vector<std::string> Table();
};

}  // namespace match3
