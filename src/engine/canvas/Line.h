#pragma once

#include <vector>

#include "engine/canvas/Graphic.h"
#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"
#include "engine/motion/Gradient.h"
#include "engine/motion/Path.h"

namespace engine {

// A line through points around its pivot, straight or bent. Its colours run along it, and so does a
// picture, drawn out over its whole length.
class Line : public Graphic {
    REFLECTED(Graphic)
    Line() { touchable = false; }

    float thickness = 40;
    std::vector<Vec2> points;
    PathKind kind = PathKind::Linear;
    int segments = 24;  // from one point to the next, when it is bent
    bool roundEnds = true;
    Gradient gradient;
    PictureName picture;

    // So many points on it, evenly from its start to its end.
    std::vector<Vec2> PointsAlong(int count) const;

protected:
    void AddQuads(std::vector<Quad>& quads) const override;

private:
    Path Way() const;
    std::vector<float> Knots(const Path& way) const;

    mutable PictureByName shown;
};

}  // namespace engine
