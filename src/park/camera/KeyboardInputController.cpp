/*
 * Sets the direction and zoom flags afresh in each step, so they last only as long as a key is
 * held or the wheel turns.
 */
#include "park/camera/KeyboardInputController.h"

#include "engine/input/Input.h"

namespace park {

using engine::Input;

FIELDS(KeyboardInputController)

void KeyboardInputController::EachStep() {
    MovingUp = Input::IsKeyHeld("Up");
    MovingDown = Input::IsKeyHeld("Down");
    MovingRight = Input::IsKeyHeld("Right");
    MovingLeft = Input::IsKeyHeld("Left");
    ZoomIn = Input::WheelTurned().y > 0;
    ZoomOut = Input::WheelTurned().y < 0;
}

}  // namespace park
