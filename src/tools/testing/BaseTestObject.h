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

// Awaits SeamlessMatch3MiniLogic: SwitchScreenButton goes into src/ui/windows. It derives from
// this, shows its object `main` once a level runs whose board moves as a whole, and takes the
// player to the next part: the goals count as reached, then the field moves on.

}  // namespace tools
