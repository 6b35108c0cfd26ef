/*
 * Draws a number centred on its object and lays the text out again only when the number has
 * changed. Show just stores the number on the renderer of a named child; the next Paint notices
 * the difference.
 */
#include "levelscreen/view/BoardNumber.h"

#include "engine/base/Format.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

FIELDS(BoardNumber, number, height)

void BoardNumber::Show(const engine::Component& who, int number, std::string_view part) {
    engine::SceneObject* place = who.Object().Child(part);
    if (auto* shown = place ? place->Get<BoardNumber>() : nullptr) {
        shown->number = number;
    }
}

// Letters are laid out as if the board were a hundred times as large: their sizes are whole
// numbers.
void BoardNumber::Paint(const engine::Brush& brush) const {
    constexpr float Unit = 0.01f;
    // Nothing is known at first, so the first paint builds a layout even for 0.
    if (known != number) {
        known = number;
        // A height of 0.2 gives letters of size 20, which Unit brings back to 0.2 when they are
        // painted.
        style.size = height / Unit;
        layout = engine::TextLayout(engine::Format("{0}", number), style);
    }
    const float middle = layout.Units()[0].pen.y + layout.CapitalHeight() * style.size / 2;
    const engine::Vec2 corner(-layout.Preferred().x / 2, -middle);
    const engine::Matrix place{.x{Unit, 0, 0}, .y{0, Unit, 0}, .origin = corner * Unit};
    painter.Paint(brush.list, layout, style, brush.toScreen * place, brush.scale * Unit,
                  brush.tint * colour);
}

}  // namespace levelscreen
