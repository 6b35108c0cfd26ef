#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Registry.h"
#include "match3/board/ChipType.h"

namespace match3 {

class Slot;
struct CellData;

// How a kind of piece comes to the board. It stands in the kind's own file:
//
//     static const KnownPiece acorn({.name = "AcornChip",
//                                    .inCells = {ChipType::Nut, ChipType::ColorBlock},
//                                    .drawn = {ChipType::Nut},
//                                    .wanted = {ChipType::Nut},
//                                    .takes = TakesCovers::IceAndRope});
struct PieceOrigin {
    enum class TakesCovers { None, Rope, IceAndRope };  // that its cell has in the level
    enum class Born { WhereAsked, InCell };             // when it is drawn

    std::string_view name;          // its row in Pieces.scene
    std::vector<ChipType> inCells;  // what means it in a level's cells,
    std::vector<ChipType> drawn;    // in what a chip set draws,
    std::vector<ChipType> wanted;   // and in lists of pieces that come out of something
    TakesCovers takes = TakesCovers::None;
    Born born = Born::WhereAsked;
    bool staysForEver = false;  // no goal can ask for what is below it

    // Whether one more may come now; null: always.
    bool (*mayCome)() = nullptr;
    // Puts all of it there itself, where one new piece in the cell isn't enough: a thing over
    // several cells. No other piece comes into a cell that it fills; those to the right and below
    // are still empty, and layers that are laid later (Creation) aren't there yet.
    void (*place)(Slot& slot, const CellData& cell) = nullptr;
};

using TakesCovers = PieceOrigin::TakesCovers;
using Born = PieceOrigin::Born;

class KnownPiece {
public:
    // A number that another kind has in the same list is a fault, unless this one Replaces it.
    explicit KnownPiece(PieceOrigin origin, const engine::Claim& claim = {});

    // By its number; null for one that nobody knows.
    static const PieceOrigin* InCells(int id);
    static const PieceOrigin* Drawn(int id);
    static const PieceOrigin* Wanted(int id);

private:
    std::vector<engine::Registered> known;
};

}  // namespace match3
