/*
 * Turns a drag on the board into a swap or a rocket's flight. A press stores the chip and the
 * place, and later steps measure the drag from there until it is long enough to act on.
 */
#include "match3/view/BoardPointer.h"

#include <cmath>

#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/powerups/SwapRocket.h"

namespace match3 {

FIELDS(BoardPointer)

constexpr float DragForSwap = 0.3f;  // units of the board

static Side SideOf(engine::Vec3 drag) {
    // The longer axis decides: a drag of (0.3, -0.4) goes to Bottom. A tie goes sideways.
    if (std::abs(drag.x) < std::abs(drag.y)) {
        return drag.y > 0 ? Side::Top : Side::Bottom;
    }
    return drag.x > 0 ? Side::Right : Side::Left;
}

void BoardPointer::EachStep() {
    const engine::Pointer& pointer = engine::Input::Main();
    engine::Camera* camera = engine::Camera::Main();
    if (!pointer.IsDown() || !camera) {
        pressed = nullptr;
        return;
    }
    FieldAssistant& field = FieldAssistant::Main();
    // From the world into the board's own space, so that DragForSwap means the same at any scale
    // of the board.
    engine::Vec3 place = field.Object().ToWorld().Inverse().Point(camera->ToWorld(pointer.place));
    if (pointer.phase == engine::Pointer::Phase::Pressed) {
        Slot* slot = field.SlotAt(place.Flat());
        pressed = slot ? slot->GetChip() : nullptr;
        pressedPlace = place;
    }
    engine::Vec3 drag = place - pressedPlace;
    if (pressed && drag.Length() > DragForSwap) {
        // Awaits DefaultHandlerVisitor: hand it the touch. It knows what each kind does.
        if (auto* rocket = dynamic_cast<SwapRocket*>(pressed.Get())) {
            rocket->Activate(SideOf(drag));
        } else {
            AnimationAssistant::Main().SwapChipTo(*pressed, SideOf(drag));
        }
        // Forgotten after one action, so holding on and dragging further does nothing until the
        // next press.
        pressed = nullptr;
    }
}

}  // namespace match3
