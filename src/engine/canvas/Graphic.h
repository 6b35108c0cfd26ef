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

// Rewrites what the graphic on the same object consists of, each time it is drawn: its shape, its
// colours, which part of the picture goes where.
class Reshaper : public Component {
    REFLECTED(Component)
    virtual void Reshape(std::vector<Quad>& quads) const = 0;
};

// Fades and locks everything below it.
class CanvasGroup : public Component {
    REFLECTED(Component)

    float alpha = 1;
    bool interactable = true;  // buttons below can be pressed
    bool touchable = true;     // touches stop at what is below
    bool ignoreParents = false;

    // What the groups of an object and of all above it come to.
    struct Sum {
        float alpha = 1;
        bool interactable = true;
        bool touchable = true;
    };
    static Sum Above(const SceneObject& object);
};

// Cuts off what lies below it and outside of its rectangle.
class ClipArea : public Component {
    REFLECTED(Component)
    void WhenCreated() override;
};

}  // namespace engine
