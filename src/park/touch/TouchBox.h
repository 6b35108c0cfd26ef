#pragma once

#include "engine/input/TouchTarget.h"

namespace park {

// Where a thing in the park can be touched: where its pictures are, or in an area of its own. What
// stands in front is touched first.
class TouchBox : public engine::TouchTarget {
    REFLECTED(engine::TouchTarget)
    engine::Rect area;  // in the object's own points; without a size: its pictures

    Touched Touch(const engine::Ray& ray) const override;

private:
    bool Covers(engine::Vec3 place) const;
};

}  // namespace park
