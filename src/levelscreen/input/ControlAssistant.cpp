/*
 * Turns the state of the pointer into calls on the cell under it, and hands each call the visitor
 * that decides what the touch means. In each step the visitor is first matched to the input lock;
 * then the place on the screen becomes one on the board, and a press, drag or release is passed
 * on. _pressed keeps the cell and place of the press until the release, which is how a swap and a
 * click are told apart.
 */
#include "levelscreen/input/ControlAssistant.h"

#include <cmath>
#include <typeinfo>

#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "levelscreen/input/BoosterHandlerVisitor.h"
#include "levelscreen/input/DefaultHandlerVisitor.h"
#include "levelscreen/input/LockInputHandlerVisitor.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

using engine::Vec2;
using match3::Side;
using match3::Slot;

FIELDS(ControlAssistant, controlCamera)

void ControlAssistant::WhenCreated() {
    main = this;
    // main has to be set before this, because GetInstance() reaches the shared visitor through
    // Main().
    _handleVisitor = &DefaultHandlerVisitor::GetInstance();
    match3::SessionAssistant::OnSessionStart.Add(this, &ControlAssistant::BeginNormalPlay);
}

void ControlAssistant::SwitchContext(match3::IHandlerVisitor& visitor) {
    // The old visitor clears up first, for example its chosen cell, while it is still the current
    // one.
    _handleVisitor->OnDeactivate();
    _handleVisitor = &visitor;
    visitor.OnActivate();
}

void ControlAssistant::BeginNormalPlay() {
    SwitchContext(DefaultHandlerVisitor::GetInstance());
}

// A booster may have switched to normal play while the player still had to wait. One that was
// chosen before is chosen still when the wait is over.
void ControlAssistant::FollowLock() {
    bool mustWait = match3::SessionAssistant::inputLock > 0;
    // By their addresses: == compares the names of the types, in each step.
    bool waits = &typeid(*_handleVisitor) == &typeid(LockInputHandlerVisitor);
    if (mustWait && !waits) {
        // Null when the visitor was no booster, and then normal play follows the wait. If a
        // booster goes back to normal play during the lock, this runs again and replaces it with
        // null, so it isn't taken up a second time.
        chosenBooster = dynamic_cast<BoosterHandlerVisitor*>(_handleVisitor);
        SwitchContext(Shared<LockInputHandlerVisitor>());
    } else if (waits && !mustWait) {
        chosenBooster ? SwitchContext(*chosenBooster) : BeginNormalPlay();
    }
}

Vec2 ControlAssistant::PlaceOnBoard(Vec2 screen) const {
    engine::Camera* camera = controlCamera ? controlCamera.Get() : engine::Camera::Main();
    const engine::SceneObject& table = *match3::FieldAssistant::Main().Object().Parent();
    return camera ? table.ToWorld().Inverse().Point(camera->ToWorld(screen)).Flat() : Vec2();
}

void ControlAssistant::EachStep() {
    FollowLock();
    const engine::Pointer& pointer = engine::Input::Main();
    if (pointer.phase == engine::Pointer::Phase::Free) {
        return;
    }
    Vec2 place = PlaceOnBoard(pointer.place);
    if (pointer.phase == engine::Pointer::Phase::Pressed) {
        if (!engine::InterfaceAt(pointer.place)) {
            OnPointerDown(place);
        }
        return;
    }
    // Motion comes before the release, so that a quick drag which ends in this same step still
    // makes its swap.
    if (pointer.motion != Vec2()) {
        OnPointerMove(place);
    }
    if (pointer.phase == engine::Pointer::Phase::Released) {
        OnPointerUp(place);
    }
}

// --- one finger

// On a diagonal it counts as sideways.
static Side SideOf(Vec2 drag) {
    if (std::abs(drag.x) < std::abs(drag.y)) {
        return drag.y > 0 ? Side::Top : Side::Bottom;
    }
    return drag.x > 0 ? Side::Right : Side::Left;
}

Slot* ControlAssistant::TouchedAt(Vec2 place) const {
    Slot* slot = match3::FieldAssistant::Main().SlotAt(place);
    return slot && (!mayTouch || mayTouch(*slot)) ? slot : nullptr;
}

void ControlAssistant::OnPointerDown(Vec2 place) {
    if (Slot* slot = TouchedAt(place)) {
        _pressed = {.handler = slot, .downPressPosition = place};
        slot->OnPointerDown(*_handleVisitor);
    }
}

void ControlAssistant::OnPointerMove(Vec2 place) {
    constexpr float DragForSwap = 0.5f;  // units of the board
    if (!_pressed.handler) {
        return;
    }
    _pressed.handler->OnPointerMove(*_handleVisitor, place);
    Vec2 drag = place - _pressed.downPressPosition;
    // A drag from (2, 2) to (2.3, 2.6) is (0.3, 0.6), about 0.67 long: over the limit and more up
    // than sideways, so it swaps towards Top.
    if (!_pressed.swapped && drag.Length() > DragForSwap) {
        _pressed.swapped = true;
        _pressed.handler->OnPointerSwap(*_handleVisitor, SideOf(drag));
    }
}

void ControlAssistant::OnPointerUp(Vec2 place) {
    // The press is cleared wherever the release happens, so none is left over for the next touch.
    const InputHandlerData press = std::exchange(_pressed, {});
    if (Slot* slot = TouchedAt(place)) {
        slot->OnPointerUp(*_handleVisitor);
        if (press.handler == slot && !press.swapped) {
            slot->OnPointerClick(*_handleVisitor);
        }
    }
}

}  // namespace levelscreen
