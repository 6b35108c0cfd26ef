#pragma once

#include "engine/scene/Component.h"

namespace park {

// Where the player wants the camera to go, whatever that is told with.
class BaseInputController : public engine::Component {
    REFLECTED(engine::Component)
    bool MovingUp = false;
    bool MovingDown = false;
    bool MovingRight = false;
    bool MovingLeft = false;
    bool ZoomIn = false;
    bool ZoomOut = false;
};

}  // namespace park
