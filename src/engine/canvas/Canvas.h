#pragma once

#include <string>

#include "engine/draw/Camera.h"
#include "engine/scene/RectTransform.h"

namespace engine {

// The root of an interface, or a part of one that is drawn apart. A root canvas covers the screen:
// one unit of the world is a pixel there, and its scale makes 1920 x 1080 units fit.
//
// What is on a canvas is drawn in the order of the tree, canvases by layer and order. One below
// another canvas is drawn in its place in the tree unless it sorts itself. Switched off, it isn't
// drawn.
class Canvas : public Component {
    REFLECTED(Component)
    static constexpr StepMoment Moment = StepMoment::Input;

    bool ownSorting = false;
    std::string sortingLayer = "Default";
    int order = 0;

    // Only for a root: seen by a camera, so its units are those of the world. Of what has the same
    // layer and order, whatever is nearer to the camera is drawn over it.
    Ref<Camera> camera;
    float planeDistance = 0;

    // Only for a root: whether width (0) or height (1) decides the scale; anything between, and
    // beyond.
    float match = 0;
    Vec2 reference{1920, 1080};

    const Canvas& Root() const;  // the topmost above it, or itself
    bool IsRoot() const { return &Root() == this; }
    float ScaleFactor() const;  // pixels of the screen in a unit

    // Fits a root to the screen; done by itself in every step.
    void Fit();

    void WhenCreated() override;
    void EachStep() override { Fit(); }
};

}  // namespace engine
