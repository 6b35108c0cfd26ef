#pragma once

#include "engine/scene/Component.h"

namespace match3 {

// Shakes whatever the player sees, once.
class Quake : public engine::Component {
    REFLECTED(engine::Component)

    float strength = 0.05f;  // in units of the world
    float seconds = 0.3f;

    void WhenStarted() override;
};

}  // namespace match3
