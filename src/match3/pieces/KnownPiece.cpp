#include "match3/pieces/KnownPiece.h"

#include <algorithm>
#include <deque>

namespace match3 {

static std::deque<PieceOrigin>& KnownPieces() {
    static std::deque<PieceOrigin> pieces;
    return pieces;
}

static const PieceOrigin* FindPiece(std::vector<ChipType> PieceOrigin::* types, int id) {
    for (const PieceOrigin& piece : KnownPieces()) {
        if (std::ranges::count(piece.*types, static_cast<ChipType>(id))) {
            return &piece;
        }
    }
    return nullptr;
}

KnownPiece::KnownPiece(PieceOrigin origin) {
    KnownPieces().push_back(std::move(origin));
}

const PieceOrigin* KnownPiece::InCells(int id) {
    return FindPiece(&PieceOrigin::inCells, id);
}

const PieceOrigin* KnownPiece::Drawn(int id) {
    return FindPiece(&PieceOrigin::drawn, id);
}

const PieceOrigin* KnownPiece::Wanted(int id) {
    return FindPiece(&PieceOrigin::wanted, id);
}

}  // namespace match3
