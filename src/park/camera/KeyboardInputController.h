#pragma once

#include "park/camera/BaseInputController.h"

namespace park {

// With the arrow keys and the mouse's wheel.
class KeyboardInputController : public BaseInputController {
    REFLECTED(BaseInputController)
    static constexpr engine::StepMoment Moment = engine::StepMoment::Calls;  // before the camera

    void EachStep() override;
};

}  // namespace park
