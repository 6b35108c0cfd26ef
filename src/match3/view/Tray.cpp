#include "match3/view/Tray.h"

#include "engine/draw/Picture.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

using engine::Vec2;

FIELDS(Tray)

// Each is drawn for all cells before the next begins, so that neighbours melt together.
constexpr const char* Edges[]{"edge-1-contour", "edge-2-thickness", "edge-3-rim", "edge-4-groove",
                              "edge-5-cloth"};
constexpr float EdgeCells = 1.5f;  // how large an edge's picture is

static void PaintPicture(const engine::Brush& brush, const engine::Picture* picture, Vec2 middle,
                         float cells) {
    if (!picture) {
        return;
    }
    float size = cells * FieldAssistant::slotOffset;
    brush.Add(
        {.image = picture->image,
         .corners = engine::Rect{middle.x - size / 2, middle.y - size / 2, size, size}.Corners()});
}

// Halfway to the neighbours too, or there would be notches between round corners.
static void PaintEdge(const engine::Brush& brush, const engine::Picture* edge, const Slot& slot) {
    const FieldAssistant& field = FieldAssistant::Main();
    Vec2 middle = field.PlaceOf(slot.x, slot.y);
    PaintPicture(brush, edge, middle, EdgeCells);
    for (Cell way : {Cell{1, 0}, Cell{0, 1}}) {
        if (field.GetSlot(slot.GetCell() + way)) {
            Vec2 half = Vec2(static_cast<float>(way.x), static_cast<float>(way.y)) *
                        (FieldAssistant::slotOffset / 2);
            PaintPicture(brush, edge, middle + half, EdgeCells);
        }
    }
}

void Tray::Paint(const engine::Brush& brush) const {
    const FieldAssistant& field = FieldAssistant::Main();
    for (const char* edge : Edges) {
        const engine::Picture* picture = engine::Pictures::Find(edge);
        for (const Slot* slot : field.allSlots) {
            PaintEdge(brush, picture, *slot);
        }
    }
    const engine::Picture* tiles[]{engine::Pictures::Find("tile-a"),
                                   engine::Pictures::Find("tile-b")};
    for (const Slot* slot : field.allSlots) {
        if (!slot->water) {
            PaintPicture(brush, tiles[(slot->x + slot->y) % 2], field.PlaceOf(slot->x, slot->y), 1);
        }
    }
}

}  // namespace match3
