/*
 * Copies ids and worths of the pieces that may match into a flat array with an empty margin, and
 * answers from it what matches where. Analyse looks for a line and a square through one cell, and
 * HasMatch for any match at all. AnalyseExchange puts two pieces in each other's entries for a
 * moment, and MayMatch spares it most pairs. When the board changes, Update has to be called for
 * the cell, or the answers are out of date.
 */
#include "match3/moves/MatchMap.h"

#include <tuple>
#include <utility>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/MaskChipMarker.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// Column by column, so the cell above is one entry further and the one to the right a whole
// height. With 9 rows the height is 13, and cell (0, 0) is entry 2 * 13 + 2 = 28. Cells without a
// slot stay empty.
MatchMap::MatchMap(const Board& field) : height(field.Height() + 2 * Margin) {
    entries.resize((field.Width() + 2 * Margin) * height);
    for (const Slot* slot : field.allSlots) {
        Update(*slot);
    }
}

void MatchMap::Update(const Slot& slot) {
    Put(slot.GetChip(), slot);
}

MatchMap::Entry& MatchMap::EntryOf(const Slot& slot) {
    return entries[(slot.x + Margin) * height + slot.y + Margin];
}

void MatchMap::Put(const Chip* chip, const Slot& slot) {
    Entry& entry = EntryOf(slot);
    // The piece is asked about this slot, which isn't its own while an exchange is tried.
    bool matches = chip && chip->IsMatchebleIn(&slot);
    entry = matches ? Entry{chip->id, chip->GetPotencial()} : Entry{};
}

// Whether a piece would match if it changed places with the one there. Answered without a branch:
// hardly any would.
bool MatchMap::MayMatchIn(const Slot& slot, const Slot& from) const {
    const Chip* chip = from.GetChip();
    if (!chip) {
        return false;
    }
    const int id = chip->id;
    const bool isSame = slot.GetChip() && slot.GetChip()->id == id;
    // The cell that the piece leaves doesn't count as a neighbour, unless the piece that comes
    // there has the same id.
    auto has = [&](int dx, int dy) {
        const int x = slot.x + dx, y = slot.y + dy;
        return (At(x, y).id == id) & (isSame | (x != from.x) | (y != from.y));
    };
    const bool right = has(1, 0), left = has(-1, 0), above = has(0, 1), below = has(0, -1);
    // In turn: the middle of three, the end of three in four directions, and the corner of four
    // squares. The id is the piece's own, even if it may not match, so true is no promise of a
    // match.
    return (right & left) | (above & below) | (right & has(2, 0)) | (left & has(-2, 0)) |
           (above & has(0, 2)) | (below & has(0, -2)) | (right & above & has(1, 1)) |
           (right & below & has(1, -1)) | (left & above & has(-1, 1)) |
           (left & below & has(-1, -1));
}

bool MatchMap::MayMatch(const Slot& one, const Slot& other) const {
    return MayMatchIn(one, other) || MayMatchIn(other, one);
}

MatchMap::Exchange MatchMap::AnalyseExchange(const Slot& one, const Slot& other) {
    if (!MayMatch(one, other)) {
        return {};
    }
    Entry& here = EntryOf(one);
    Entry& there = EntryOf(other);
    // These are copies, from which both entries are restored below. Both pieces have to be put in
    // before either cell is analysed, since each may count in the other's match.
    const std::pair before(here, there);
    Put(other.GetChip(), one);
    Put(one.GetChip(), other);
    Exchange exchange{Analyse(one.x, one.y), Analyse(other.x, other.y)};
    std::tie(here, there) = before;
    return exchange;
}

// Hardly any piece has one of its kind beside it: most are answered at once.
Solution MatchMap::Analyse(int x, int y) const {
    const int id = At(x, y).id;
    const bool across = At(x + 1, y).id == id || At(x - 1, y).id == id;
    const bool upright = At(x, y + 1).id == id || At(x, y - 1).id == id;
    // Empty cells share NoId and would look like neighbours of one kind, so they are ruled out by
    // name.
    if (id == NoId || (!across && !upright)) {
        return {};
    }
    Solution line = FindLine(x, y);
    // A square gives its piece a neighbour both across and upright. With one of them missing there
    // is no need to look for it.
    if (!across || !upright) {
        return line;
    }
    Solution square = FindSquare(x, y);
    return square.potencial > line.potencial ? square : line;
}

// Each match has a piece with two more of its kind in a row to the right or upwards, or with the
// three of a square. No branches: the compiler takes several cells at once.
bool MatchMap::HasMatch() const {
    const Entry* const first = entries.data();
    // The margin columns on both sides are skipped, and with them piece[2 * height] stays inside
    // the array.
    const Entry* const last = first + entries.size() - Margin * height;
    bool found = false;
    for (const Entry* piece = first + Margin * height; piece < last; ++piece) {
        const int id = piece->id;
        const bool above = piece[1].id == id, right = piece[height].id == id;
        const bool upright = above & (piece[2].id == id);
        const bool across = right & (piece[2 * height].id == id);
        const bool square = above & right & (piece[height + 1].id == id);
        found |= (id != NoId) & (upright | across | square);
    }
    return found;
}

// How many go on in that direction, and what they are worth.
int MatchMap::Run(int x, int y, int dx, int dy, int& worth) const {
    int id = At(x, y).id;
    int length = 0;
    // The margin ends the run at the edge. The start must not be empty, or the run would go on
    // through empty cells. Its own worth isn't added, so that FindLine can count it once for both
    // directions.
    for (x += dx, y += dy; At(x, y).id == id; x += dx, y += dy) {
        ++length;
        worth += At(x, y).potencial;
    }
    return length;
}

Solution MatchMap::FindLine(int x, int y) const {
    Solution line;
    int upright = 0, across = 0;
    line.posH = Run(x, y, 1, 0, across);
    line.negH = Run(x, y, -1, 0, across);
    line.posV = Run(x, y, 0, 1, upright);
    line.negV = Run(x, y, 0, -1, upright);
    // Two more pieces in a direction make a line; a shorter run isn't counted. With 2 to the
    // right, 1 to the left and 1 above, the count is 1 + 3 = 4; with 2 above it is 6.
    line.v = line.posV + line.negV >= 2;
    line.h = line.posH + line.negH >= 2;
    if (!line.v && !line.h) {
        return {};
    }
    line.id = At(x, y).id;
    line.x = x;
    line.y = y;
    line.count = 1 + (line.v ? line.posV + line.negV : 0) + (line.h ? line.posH + line.negH : 0);
    line.potencial = At(x, y).potencial + (line.v ? upright : 0) + (line.h ? across : 0);
    return line;
}

// The same as trying all the shapes in their order: those of a square that isn't there are left
// out.
Solution MatchMap::FindSquare(int x, int y) const {
    // The list holds eight shapes with a fifth piece for each square, then the four bare squares:
    // shape 10 belongs to square 1, and shape 33 is that square bare.
    constexpr int Squares = 4, ShapesPerSquare = 8, FirstBareSquare = Squares * ShapesPerSquare;
    constexpr Cell farCorners[Squares]{{1, 1}, {1, -1}, {-1, -1}, {-1, 1}};
    const std::vector<MaskChipMarker>& shapes = MaskChipMarker::All();
    int id = At(x, y).id;
    const MaskChipMarker* found = nullptr;
    // A bare square is kept, but the search goes on, since a later one may have a fifth piece.
    for (int square = 0; square < Squares && (!found || found->GetAllChipsCount() == 4); ++square) {
        auto [dx, dy] = farCorners[square];
        if (At(x + dx, y).id != id || At(x, y + dy).id != id || At(x + dx, y + dy).id != id) {
            continue;
        }
        for (int i = 0; i < ShapesPerSquare; ++i) {
            const MaskChipMarker& shape = shapes[square * ShapesPerSquare + i];
            Cell fifth = shape.Map().back();
            if (At(x + fifth.x, y + fifth.y).id == id) {
                found = &shape;
                break;
            }
        }
        if (!found) {
            found = &shapes[FirstBareSquare + square];
        }
    }
    if (!found) {
        return {};
    }
    // A fifth piece adds to the count, not to the worth. With pieces worth 3 a square is worth 12,
    // no more than a line of four, so Analyse takes the line.
    return {.count = found->GetAllChipsCount(),
            .potencial = 4 * At(x, y).potencial,
            .id = id,
            .x = x,
            .y = y,
            .isSquare = true,
            .marker = found};
}

}  // namespace match3
