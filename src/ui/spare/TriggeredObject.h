#pragma once

#include <string>
#include <vector>

#include "engine/motion/Animator.h"

namespace ui {

// Notices who comes near.
// Awaits MovementController: tells these objects who walks into their area and out of it.
class TriggeredObject : public engine::Component {
    REFLECTED(engine::Component)
    virtual void WhenReached(engine::SceneObject&) {}
    virtual void WhenAlone(engine::SceneObject&) {}
};

// Birds fly up when somebody of the right layers comes.
class AnimatedTriggeredObject : public TriggeredObject {
    REFLECTED(TriggeredObject)
    engine::Refs<engine::Animator> animators;
    std::string boolValue;  // what they are told then
    int mask = -1;          // bit n: objects of layer n

    void WhenReached(engine::SceneObject& who) override;
};

}  // namespace ui
