#pragma once

#include <string>
#include <vector>

#include "engine/motion/Animator.h"

namespace park {

class BaseCharacter;

// Notices who of the park's people and animals comes near, and who goes away again.
class TriggeredObject : public engine::Component {
    REFLECTED(engine::Component)

    float radius = 100;  // of its area, in points

    virtual void WhenReached(engine::SceneObject&) {}
    virtual void WhenAlone(engine::SceneObject&) {}

    void EachStep() override;

private:
    engine::Refs<BaseCharacter> inside;
};

// Birds fly up when somebody of the right layers comes.
class AnimatedTriggeredObject : public TriggeredObject {
    REFLECTED(TriggeredObject)
    engine::Refs<engine::Animator> animators;
    std::string boolValue;  // what they are told then
    int mask = -1;          // bit n: objects of layer n

    void WhenReached(engine::SceneObject& who) override;
};

}  // namespace park
