#pragma once

#include "engine/scene/Component.h"

namespace levelscreen {

// Shakes whatever the player sees, each time it is switched on.
class Quake : public engine::Component {
    REFLECTED(engine::Component)

    float strength = 0.05f;  // in units of the world
    float seconds = 0.3f;

    void WhenEnabled() override;
};

}  // namespace levelscreen
