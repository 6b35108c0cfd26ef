#pragma once

#include <functional>
#include <vector>

#include "engine/draw/Camera.h"

namespace engine {
class SpriteRenderer;
}

namespace park {

// A part of the drawing, in points.
struct Circle {
    engine::Vec2 centre;
    float radius = 0;

    // Around all of these pictures; of no size when there is none.
    static Circle Around(const std::vector<engine::SpriteRenderer*>& pictures);
};

// Which of some circles a camera sees. Nothing is called while that stays as it is.
class SightOfCircles {
public:
    using Changed = std::function<void(int index, bool isSeen)>;

    SightOfCircles() = default;
    SightOfCircles(engine::Camera* camera, std::vector<Circle> circles);

    bool Sees(int index) const { return seen[index]; }
    void Look(const Changed& changed);  // in each step

private:
    bool IsInView(const Circle& circle) const;

    engine::Ref<engine::Camera> camera;
    std::vector<Circle> circles;
    std::vector<bool> seen;
};

}  // namespace park
