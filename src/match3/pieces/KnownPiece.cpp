/*
 * Keeps three separate lists that lead from a piece number to its origin: for level cells, for
 * chip sets and for things that release pieces. Static KnownPiece objects fill them, and the
 * lookups give null for an unknown number.
 */
#include "match3/pieces/KnownPiece.h"

#include <memory>

namespace match3 {

using PieceRegistry = engine::Registry<int, std::shared_ptr<const PieceOrigin>>;

// Created on first use, because static pieces in other source files may register before this
// file's own statics are set up.
static PieceRegistry& InLevels() {
    static PieceRegistry pieces("the piece of cells");
    return pieces;
}
static PieceRegistry& InChipSets() {
    static PieceRegistry pieces("the piece of chip sets");
    return pieces;
}
static PieceRegistry& OutOfThings() {
    static PieceRegistry pieces("the piece that comes out of something");
    return pieces;
}

KnownPiece::KnownPiece(PieceOrigin origin, const engine::Claim& claim) {
    // One shared origin serves all lists and numbers: a kind with two cell types and one drawn
    // type has three entries that point to it.
    auto piece = std::make_shared<const PieceOrigin>(std::move(origin));
    auto add = [&](PieceRegistry& pieces, const std::vector<ChipType>& types) {
        for (ChipType type : types) {
            known.push_back(pieces.Add(static_cast<int>(type), piece, claim));
        }
    };
    add(InLevels(), piece->inCells);
    add(InChipSets(), piece->drawn);
    add(OutOfThings(), piece->wanted);
}

static const PieceOrigin* Find(const PieceRegistry& pieces, int id) {
    auto* piece = pieces.Find(id);
    return piece ? piece->get() : nullptr;
}

const PieceOrigin* KnownPiece::InCells(int id) {
    return Find(InLevels(), id);
}

const PieceOrigin* KnownPiece::Drawn(int id) {
    return Find(InChipSets(), id);
}

const PieceOrigin* KnownPiece::Wanted(int id) {
    return Find(OutOfThings(), id);
}

}  // namespace match3
