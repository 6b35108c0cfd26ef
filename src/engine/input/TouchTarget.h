#pragma once

#include "engine/base/Vector.h"
#include "engine/scene/Component.h"

namespace engine {

class SceneObject;

// Where a pointer looks along into the world, from the plane z = 0. The direction has the length 1.
struct Ray {
    Vec3 origin;
    Vec3 direction{0, 0, 1};
};

// Something in the world that can be touched without being on a canvas: the box around a building,
// the cells of a board.
class TouchTarget : public Component {
    REFLECTED(Component)

    struct Touched {
        SceneObject* object = nullptr;  // none: the ray goes past
        float distance = 0;  // along the ray, below 0 before the plane; the nearest one counts
    };
    virtual Touched Touch(const Ray& ray) const = 0;
};

}  // namespace engine
