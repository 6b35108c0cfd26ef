#pragma once

#include "engine/base/Matrix.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Component.h"

namespace engine {

// What a component draws itself with: where its object lies on the screen, and how strongly it
// shows.
struct Brush {
    DrawList& list;
    Matrix toScreen;  // from the object's own units to pixels
    Colour tint;      // of everything above it: the alpha of a group that fades
    float scale = 1;  // how many pixels a unit has when nothing is being scaled
    Rect visible{-1e6f, -1e6f, 2e6f, 2e6f};  // the pixels that count
    Matrix worldToScreen;                    // for what doesn't move along with the object

    // Whether anything of a place, in the object's own units, can be seen.
    bool Shows(Rect place) const;

    // Takes a quad in the object's own units.
    void Add(Quad quad) const;
};

// A component that can be seen. It only tells what is to be drawn; nobody needs to look.
class Visual : public Component {
    REFLECTED(Component)

    Colour colour;
    Material material;  // without an effect the colours are drawn as they are

    virtual void Paint(const Brush&) const {}
};

// So that data can hold one: "material grey" names the effect, its numbers stand below.
template <>
const Type& TypeOf<Material>();

}  // namespace engine
