#pragma once

#include "engine/scene/Component.h"

namespace tools {

// Something that only testers see: its object is off unless the game is in its test mode. What
// derives from it checks isTest again before it acts.
class BaseTestObject : public engine::Component {
    REFLECTED(engine::Component)

    void WhenCreated() override;

protected:
    bool isTest = false;
};

}  // namespace tools
