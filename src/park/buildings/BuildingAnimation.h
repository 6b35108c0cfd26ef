#pragma once

#include "engine/scene/Component.h"

namespace park {

// How a building answers a tap.
class BuildingAnimation : public engine::Component {
    REFLECTED(engine::Component)
    virtual void AnimateClick() {}
};

}  // namespace park
