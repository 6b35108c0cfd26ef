#include "levelscreen/view/Tray.h"

#include <algorithm>
#include <array>

#include "engine/draw/Picture.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace levelscreen {

using engine::Vec2;
using match3::Board;
using match3::Slot;

FIELDS(Tray)

// Each is drawn for all cells before the next begins, so that neighbours melt together.
constexpr const char* Edges[]{"match3:edge-1-contour", "match3:edge-2-thickness",
                              "match3:edge-3-rim", "match3:edge-4-groove", "match3:edge-5-cloth"};
constexpr float EdgeCells = 1.5f;  // how large an edge's picture is

namespace {

// A cell where it is now: some may just come or go.
struct ShownCell {
    Vec2 place;
    bool goesOnRight;
    bool goesOnUp;
    int tile;  // none below water
    // Of itself and the cells around it. A tile hides all that lies below it.
    std::array<std::array<bool, 3>, 3> tiles;

    bool HasTile(int dx, int dy) const { return tiles[dx + 1][dy + 1]; }
};

// Reads them from one board after the other.
class ShownCells {
public:
    explicit ShownCells(const Tray& tray) {
        for (const Board* board : match3::FieldAssistant::AllBoards()) {
            if (board->Object().IsActive()) {
                Add(*board, tray.Object().WorldPosition().Flat());
            }
        }
    }

    std::vector<ShownCell> all;

private:
    void Add(const Board& board, Vec2 origin) {
        for (const std::vector<Slot*>& slots : {board.allSlots, board.CellsLeft()}) {
            for (const Slot* slot : slots) {
                const int column = slot->x + board.Scrolled();
                ShownCell& cell = all.emplace_back();
                cell.place = slot->Object().WorldPosition().Flat() - origin;
                cell.goesOnRight = board.Beside(*slot, {1, 0}) != nullptr;
                cell.goesOnUp = board.Beside(*slot, {0, 1}) != nullptr;
                cell.tile = slot->water ? NoTile : (column + slot->y) % 2;
                for (int x : {-1, 0, 1}) {
                    for (int y : {-1, 0, 1}) {
                        const Slot* there = board.Beside(*slot, {x, y});
                        cell.tiles[x + 1][y + 1] = there && !there->water;
                    }
                }
            }
        }
    }

    static constexpr int NoTile = -1;
};

// Paints a part of a picture that is so many cells large. Both are told in cells, from the middle
// of one.
void PaintPart(const engine::Brush& brush, const engine::Picture& picture, const ShownCell& cell,
               Vec2 middle, float cells, engine::Rect part) {
    const Vec2 low = cell.place + Vec2(part.x, part.y) * Board::slotOffset;
    const Vec2 size = part.Size() * Board::slotOffset;
    const Vec2 corner = middle - Vec2(cells, cells) / 2;
    const engine::Rect seen{(part.x - corner.x) / cells, (part.y - corner.y) / cells,
                            part.width / cells, part.height / cells};
    brush.Add({.image = picture.image,
               .corners = engine::Rect{low.x, low.y, size.x, size.y}.Corners(),
               .texture = seen.Corners()});
}

// Only what no tile hides: that is a twentieth of it.
void PaintEdge(const engine::Brush& brush, const engine::Picture& edge, const ShownCell& cell,
               Vec2 middle) {
    constexpr float Reach = EdgeCells / 2;
    constexpr float BelowTiles = 0.03f;  // or there would be gaps
    auto from = [](float at, int cell) {
        return std::max(at - Reach, static_cast<float>(cell) - 0.5f - BelowTiles);
    };
    auto to = [](float at, int cell) {
        return std::min(at + Reach, static_cast<float>(cell) + 0.5f + BelowTiles);
    };
    for (int y = -1; y <= 1; ++y) {
        for (int x = -1, last = -1; x <= 1; x = last + 1) {
            last = x;
            if (cell.HasTile(x, y)) {
                continue;
            }
            while (last < 1 && !cell.HasTile(last + 1, y)) {
                ++last;
            }
            const engine::Rect part{from(middle.x, x), from(middle.y, y),
                                    to(middle.x, last) - from(middle.x, x),
                                    to(middle.y, y) - from(middle.y, y)};
            if (part.width > 0 && part.height > 0) {
                PaintPart(brush, edge, cell, middle, EdgeCells, part);
            }
        }
    }
}

// Halfway to the neighbours too, or there would be notches between round corners.
void PaintEdges(const engine::Brush& brush, const engine::Picture& edge, const ShownCell& cell) {
    PaintEdge(brush, edge, cell, {});
    if (cell.goesOnRight) {
        PaintEdge(brush, edge, cell, {0.5f, 0});
    }
    if (cell.goesOnUp) {
        PaintEdge(brush, edge, cell, {0, 0.5f});
    }
}

}  // namespace

void Tray::Paint(const engine::Brush& brush) const {
    const std::vector<ShownCell> cells = ShownCells(*this).all;
    for (const char* name : Edges) {
        if (const engine::Picture* edge = engine::Pictures::Find(name)) {
            for (const ShownCell& cell : cells) {
                PaintEdges(brush, *edge, cell);
            }
        }
    }
    const engine::Picture* tiles[]{engine::Pictures::Find("match3:tile-a"),
                                   engine::Pictures::Find("match3:tile-b")};
    for (const ShownCell& cell : cells) {
        if (const engine::Picture* tile = cell.tile >= 0 ? tiles[cell.tile] : nullptr) {
            PaintPart(brush, *tile, cell, {}, 1, {-0.5f, -0.5f, 1, 1});
        }
    }
}

}  // namespace levelscreen
