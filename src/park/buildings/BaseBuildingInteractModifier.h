#pragma once

#include "engine/scene/Component.h"

namespace park {

// What a building does when it is tapped.
class BaseBuildingInteractModifier : public engine::Component {
    REFLECTED(engine::Component)
    virtual void StartInteract() = 0;
};

}  // namespace park
