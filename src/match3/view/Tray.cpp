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

// With neighbours all around, their cloth and its own cover whatever else of the tray lies there.
static bool IsInside(Cell cell) {
    const Board& field = FieldAssistant::Main();
    for (int x : {-1, 0, 1}) {
        for (int y : {-1, 0, 1}) {
            if (!field.GetSlot(cell + Cell{x, y})) {
                return false;
            }
        }
    }
    return true;
}

// Halfway to the neighbours too, or there would be notches between round corners.
static void PaintEdge(const engine::Brush& brush, const engine::Picture* edge, const Slot& slot) {
    const Board& field = FieldAssistant::Main();
    Vec2 middle = field.PlaceOf(slot.x, slot.y);
    PaintPicture(brush, edge, middle, EdgeCells);
    for (Cell way : {Cell{1, 0}, Cell{0, 1}}) {
        if (field.GetSlot(slot.GetCell() + way)) {
            Vec2 half = Vec2(static_cast<float>(way.x), static_cast<float>(way.y)) *
                        (Board::slotOffset / 2);
            PaintPicture(brush, edge, middle + half, EdgeCells);
        }
    }
}

static void PaintEdges(const engine::Brush& brush, const char* edge,
                       const std::vector<Slot*>& slots) {
    const engine::Picture* picture = engine::Pictures::Find(edge);
    for (const Slot* slot : slots) {
        PaintEdge(brush, picture, *slot);
    }
}

void Tray::Paint(const engine::Brush& brush) const {
    const Board& field = FieldAssistant::Main();
    std::vector<Slot*> rim = field.allSlots;
    std::erase_if(rim, [](const Slot* slot) { return IsInside(slot->GetCell()); });
    for (const char* edge : RimEdges) {
        PaintEdges(brush, edge, rim);
    }
    PaintEdges(brush, ClothEdge, field.allSlots);
    const engine::Picture* tiles[]{engine::Pictures::Find("match3:tile-a"),
                                   engine::Pictures::Find("match3:tile-b")};
    for (const Slot* slot : field.allSlots) {
        if (!slot->water) {
            PaintPicture(brush, tiles[(slot->x + slot->y) % 2], field.PlaceOf(slot->x, slot->y), 1);
        }
    }
}

}  // namespace match3
