#pragma once

#include "engine/scene/SceneObject.h"

namespace ui {

// How an object flies to where it is counted: from where it stands, in its own way.
class FlyAnimation : public engine::Component {
    REFLECTED(engine::Component)

    // In the world. Returns how many seconds it takes.
    virtual float FlyTo(engine::Vec3 position, engine::Vec3 scale, float timeScale) = 0;
};

}  // namespace ui
