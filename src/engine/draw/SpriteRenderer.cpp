#include "engine/draw/SpriteRenderer.h"

namespace engine {

FIELDS(SpriteRenderer, picture, origin, unit, flipX, flipY)

Vec2 SpriteRenderer::Size() const {
    const Picture* sprite = shown.Find(picture);
    return sprite ? sprite->size / unit : Vec2();
}

Rect SpriteRenderer::Area() const {
    Vec2 size = Size();
    Vec2 low = size * Vec2(flipX ? origin.x - 1 : -origin.x, flipY ? origin.y - 1 : -origin.y);
    return {low.x, low.y, size.x, size.y};
}

void SpriteRenderer::Paint(const Brush& brush) const {
    const Picture* sprite = shown.Find(picture);
    if (!sprite) {
        return;
    }
    Vec2 size = sprite->size / unit;
    Vec2 low = -size * origin;
    Vec2 high = low + size;
    if (flipX) {
        low.x = -low.x;
        high.x = -high.x;
    }
    if (flipY) {
        low.y = -low.y;
        high.y = -high.y;
    }
    brush.Add({.image = sprite->image,
               .corners = {low, {high.x, low.y}, high, {low.x, high.y}},
               .colours = colour});
}

}  // namespace engine
