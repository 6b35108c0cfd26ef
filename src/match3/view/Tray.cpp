#include "match3/view/Tray.h"

#include "engine/draw/Picture.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

using engine::Vec2;

FIELDS(Tray)

// Each is drawn for all cells before the next begins, so that neighbours melt together.
constexpr const char* RimEdges[]{"match3:edge-1-contour", "match3:edge-2-thickness",
                                 "match3:edge-3-rim", "match3:edge-4-groove"};
constexpr const char* ClothEdge = "match3:edge-5-cloth";
constexpr float EdgeCells = 1.5f;  // how large an edge's picture is

static void PaintPicture(const engine::Brush& brush, const engine::Picture* picture, Vec2 middle,
                         float cells) {
    if (!picture) {
        return;
    }
    float size = cells * Board::slotOffset;
    brush.Add(
        {.image = picture->image,
         .corners = engine::Rect{middle.x - size / 2, middle.y - size / 2, size, size}.Corners()});
}

namespace {

// A cell where it is now: some may just come or go.
struct ShownCell {
    Vec2 place;
    bool isInside;  // neighbours all around: their cloth and its own cover all else of the tray
    bool goesOnRight;
    bool goesOnUp;
    int tile;  // none below water
};

// Reads them from one board after the other.
class ShownCells {
public:
    explicit ShownCells(const Tray& tray) {
        for (const Board* board : FieldAssistant::AllBoards()) {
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
                all.push_back({.place = slot->Object().WorldPosition().Flat() - origin,
                               .isInside = IsInside(*slot),
                               .goesOnRight = board.Beside(*slot, {1, 0}) != nullptr,
                               .goesOnUp = board.Beside(*slot, {0, 1}) != nullptr,
                               .tile = slot->water ? NoTile : (column + slot->y) % 2});
            }
        }
    }

    static bool IsInside(const Slot& slot) {
        for (int x : {-1, 0, 1}) {
            for (int y : {-1, 0, 1}) {
                if (!slot.GetBoard().Beside(slot, {x, y})) {
                    return false;
                }
            }
        }
        return true;
    }

    static constexpr int NoTile = -1;
};

// Halfway to the neighbours too, or there would be notches between round corners.
void PaintEdge(const engine::Brush& brush, const engine::Picture* edge, const ShownCell& cell) {
    constexpr float Half = Board::slotOffset / 2;
    PaintPicture(brush, edge, cell.place, EdgeCells);
    if (cell.goesOnRight) {
        PaintPicture(brush, edge, cell.place + Vec2(Half, 0), EdgeCells);
    }
    if (cell.goesOnUp) {
        PaintPicture(brush, edge, cell.place + Vec2(0, Half), EdgeCells);
    }
}

}  // namespace

void Tray::Paint(const engine::Brush& brush) const {
    const std::vector<ShownCell> cells = ShownCells(*this).all;
    for (const char* edge : RimEdges) {
        const engine::Picture* picture = engine::Pictures::Find(edge);
        for (const ShownCell& cell : cells) {
            if (!cell.isInside) {
                PaintEdge(brush, picture, cell);
            }
        }
    }
    const engine::Picture* cloth = engine::Pictures::Find(ClothEdge);
    for (const ShownCell& cell : cells) {
        PaintEdge(brush, cloth, cell);
    }
    const engine::Picture* tiles[]{engine::Pictures::Find("match3:tile-a"),
                                   engine::Pictures::Find("match3:tile-b")};
    for (const ShownCell& cell : cells) {
        if (cell.tile >= 0) {
            PaintPicture(brush, tiles[cell.tile], cell.place, 1);
        }
    }
}

}  // namespace match3
