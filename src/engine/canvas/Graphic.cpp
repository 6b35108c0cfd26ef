/*
 * Turns a graphic into quads for the brush: collected, coloured, reshaped by the components beside
 * it, then added.
 */
#include "engine/canvas/Graphic.h"

#include <algorithm>

#include "engine/canvas/Reshaper.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Graphic, touchable)

void Graphic::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}

Rect Graphic::Area() const {
    const RectTransform* rect = Object().Rect();
    return rect ? rect->LocalRect() : Rect();
}

// Null for other components and for reshapers that take no part now.
static const Reshaper* AsReshaper(const std::unique_ptr<Component>& component) {
    return component->TakesPart() ? As<Reshaper>(*component) : nullptr;
}

void Graphic::Paint(const Brush& brush) const {
    // A reshaper could move quads into view, so with one present nothing is skipped.
    if (StaysInside() && !brush.Shows(Area()) &&
        std::ranges::none_of(Object().Components(), AsReshaper)) {
        return;
    }
    // All graphics share it: no Paint may run inside another.
    static std::vector<Quad> quads;  // kept for its memory
    quads.clear();
    AddQuads(quads);
    for (Quad& quad : quads) {
        for (Colour& corner : quad.colours) {
            corner = corner * colour;
        }
    }
    // Reshapers work in component order, each on the result of the one before, and see the final
    // colours.
    for (auto& component : Object().Components()) {
        if (const Reshaper* reshaper = AsReshaper(component)) {
            reshaper->Reshape(quads);
        }
    }
    for (const Quad& quad : quads) {
        brush.Add(quad);
    }
}

}  // namespace engine
