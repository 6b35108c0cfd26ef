#include "engine/canvas/Backdrop.h"

#include <algorithm>

namespace engine {

FIELDS(Backdrop, radius)

Backdrop::Backdrop() {
    colour = {0x2b / 255.f, 0x18 / 255.f, 0x38 / 255.f, 0.5f};
}

void Backdrop::Paint(const Brush& brush) const {
    Rect area = Area();
    Vec2 low = brush.toScreen.Point(area.Min()).Flat();
    Vec2 high = brush.toScreen.Point(area.Max()).Flat();
    brush.list.AddBlur({low.x, low.y, high.x - low.x, high.y - low.y}, radius * brush.scale,
                       brush.tint);
    brush.Add({.corners = area.Corners(), .colours = colour});
}

}  // namespace engine
