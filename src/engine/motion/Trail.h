#pragma once

#include <deque>
#include <string>

#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/Gradient.h"

namespace engine {

// A strip along the way that its object has come. Switching the component off hides and forgets it.
class Trail : public Renderer {
    REFLECTED(Renderer)

    PictureName picture;   // drawn out over its whole length, its right end in front
    float seconds = 0.3f;  // how far back it reaches
    float width = 32;      // in units of the world, or of the canvas
    float endWidth = 0;
    Gradient colourAlong;  // from the object to the end

    void Clear() { points.clear(); }

    void WhenDisabled() override { Clear(); }
    void EachLateStep() override;
    void Paint(const Brush& brush) const override;

private:
    struct Point {
        Vec3 place;  // in the world
        double time;
    };

    std::deque<Point> points;  // the newest first
    mutable PictureByName shown;
};

}  // namespace engine
