#pragma once

#include <vector>

#include "engine/draw/Visual.h"
#include "engine/scene/RectTransform.h"

namespace engine {

// A visual on a canvas: it fills its object's rectangle.
class Graphic : public Visual {
    REFLECTED(Visual)

    // Whether a touch stops here. Pictures that only decorate let it through.
    bool touchable = true;

    Rect Area() const;  // around the pivot, in its own units

    // Some are touched only where they are drawn. `place` is in its own units.
    virtual bool IsHit(Vec2 place) const { return Area().Contains(place); }

    // How large a layout should make it; below 0: it keeps the size that it has.
    virtual float PreferredSize(Axis) const { return -1; }

    // Adds its quads, reshaped by whoever wants that.
    void Paint(const Brush& brush) const override;

    void WhenCreated() override;  // sees to it that there is a rectangle

protected:
    // What it consists of, in its own units; its colour is added later.
    virtual void AddQuads(std::vector<Quad>&) const {}

    // It never reaches beyond its rectangle, unless somebody reshapes it. So much of a long list
    // needn't be asked for quads.
    virtual bool StaysInside() const { return false; }
};

}  // namespace engine
