#include "engine/draw/Renderer.h"

#include <algorithm>
#include <vector>

namespace engine {

FIELDS(Renderer, sortingLayer, order)
FIELDS(SpriteRenderer, picture, origin, unit, flipX, flipY)

static std::vector<std::string>& KnownSortingLayers() {
    static std::vector<std::string> layers{"Default", "Particles"};
    return layers;
}

int SortingLayers::Number(std::string_view name) {
    const std::vector<std::string>& layers = KnownSortingLayers();
    auto found = std::ranges::find(layers, name);
    return found == layers.end() ? 0 : static_cast<int>(found - layers.begin());
}

void SortingLayers::Add(std::string name) {
    if (std::ranges::find(KnownSortingLayers(), name) == KnownSortingLayers().end()) {
        KnownSortingLayers().push_back(std::move(name));
    }
}

Vec2 SpriteRenderer::Size() const {
    const Picture* sprite = shown.Find(picture);
    return sprite ? sprite->size / unit : Vec2();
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
