/*
 * Turns the presses, moves and releases of one pointer into calls on the components beneath it. A
 * press looks up who takes the press, the click and drags, walking up from the object that was
 * touched; a move past the drag distance then picks one dragger and rules out the click. Release
 * and cancel both end what is under way, but only a release can click. Objects are held as
 * references, since the calls may remove them.
 */
#include "engine/input/Grip.h"

#include "engine/draw/Display.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

template <class Taker>
Taker* TakerAmong(const std::unique_ptr<Component>& component) {
    bool listens = component->TakesPart() && !component->Gone();
    return listens ? dynamic_cast<Taker*>(component.get()) : nullptr;
}

// The object itself, or the nearest one above it, that has a component which takes this.
template <class Taker>
SceneObject* FindTaker(SceneObject* object) {
    for (; object; object = object->Parent()) {
        for (auto& component : object->Components()) {
            if (TakerAmong<Taker>(component)) {
                return object;
            }
        }
    }
    return nullptr;
}

// Calls it on each component of the object that takes it. They may do anything, even add others.
template <class Taker, class What>
void Tell(Ref<SceneObject> object, void (Taker::*call)(What), std::type_identity_t<What> what) {
    // Size and object are looked at anew each time round, since a call may add components or do
    // away with the object.
    for (std::size_t i = 0; object && i < object->Components().size(); ++i) {
        const std::unique_ptr<Component>& component = object->Components()[i];
        if (Taker* taker = TakerAmong<Taker>(component)) {
            Guard(*component, "input", [&] { (taker->*call)(what); });
        }
    }
}

bool WantsDrag(const SceneObject& object, const Pointer& pointer) {
    bool wants = false;
    for (auto& component : object.Components()) {
        if (auto* taker = TakerAmong<TakesDrag>(component)) {
            Guard(*component, "WantsDrag", [&] { wants = wants || taker->WantsDrag(pointer); });
        }
    }
    return wants;
}

// Goes from the nearest taker upwards until one wants the drag. With a list inside a pager, the
// pager gets it if only the pager wants it, and the list if neither does.
SceneObject* FindDragger(SceneObject* object, const Pointer& pointer) {
    SceneObject* nearest = FindTaker<TakesDrag>(object);
    for (SceneObject* taker = nearest; taker; taker = FindTaker<TakesDrag>(taker->Parent())) {
        if (WantsDrag(*taker, pointer)) {
            return taker;
        }
    }
    return nearest;
}

void GiveFocus(SceneObject* touched) {
    SceneObject* taker = FindTaker<TakesKeys>(touched);
    Input::SetFocus(taker ? taker->Get<TakesKeys>() : nullptr);
}

}  // namespace

// A finger is less steady than a mouse, and needs the same on a screen with more pixels.
float Grip::DragDistance() {
    // Grows with the height of the screen: 15 pixels at the reference height, 30 at twice that.
    return 15 * Display::Size().y / Display::ReferenceSize.y;
}

void Grip::Press(Pointer& pointer) {
    lastPlace = pointer.place;
    touched = ObjectAt(pointer.place);
    Hover(FindTaker<TakesHover>(touched), pointer);
    if (pointer.id == Pointer::Mouse) {
        GiveFocus(touched);
    }

    pressed = FindTaker<TakesPress>(touched);
    clicked = FindTaker<TakesClick>(touched);
    dragged = nullptr;
    Tell(pressed, &TakesPress::WhenPressed, pointer);
    SceneObject* taker = FindTaker<TakesDrag>(touched);
    while (taker) {
        // Read before the call, which may move or remove the taker.
        SceneObject* above = taker->Parent();
        Tell(taker, &TakesDrag::WhenDragPossible, pointer);
        taker = FindTaker<TakesDrag>(above);
    }
}

void Grip::Move(Pointer& pointer) {
    if (pointer.place == lastPlace) {
        return;
    }
    lastPlace = pointer.place;
    Hover(FindTaker<TakesHover>(ObjectAt(pointer.place)), pointer);
    if (pointer.drags) {
        Tell(dragged, &TakesDrag::WhenDragged, pointer);
    } else if (pointer.IsDown() && Distance(pointer.place, pointer.pressedPlace) > DragDistance()) {
        BeginDrag(pointer);
    }
}

void Grip::BeginDrag(Pointer& pointer) {
    SceneObject* taker = FindDragger(touched, pointer);
    if (!taker) {
        return;
    }
    pointer.drags = true;
    dragged = taker;
    clicked = nullptr;
    // A dragger that was pressed as well keeps its press until the pointer is let go; another
    // object's press ends here, before the drag begins.
    if (pressed != taker) {
        EndPress(pointer);
    }
    Tell(dragged, &TakesDrag::WhenDragBegins, pointer);
}

void Grip::EndPress(const Pointer& pointer) {
    // Emptied before the call, so a press is released once, though Cancel comes here again after a
    // drag.
    Ref<SceneObject> released = std::move(pressed);
    pressed = nullptr;
    Tell(released, &TakesPress::WhenReleased, pointer);
}

void Grip::Release(Pointer& pointer) {
    Move(pointer);
    SceneObject* under = ObjectAt(pointer.place);
    SceneObject* taker = FindTaker<TakesClick>(under);
    // A click needs the same taker at both ends, so sliding from a button to its label still
    // counts. It is kept aside because Cancel clears clicked, and the calls made there may remove
    // the object.
    Ref<SceneObject> click = clicked && clicked == taker ? taker : nullptr;
    // A finger that goes down on a text may only want to move the list around it.
    if (pointer.id != Pointer::Mouse && !pointer.drags) {
        GiveFocus(under);
    }
    Cancel(pointer);
    Tell(click, &TakesClick::WhenClicked, pointer);
}

void Grip::Cancel(Pointer& pointer) {
    EndPress(pointer);
    if (pointer.drags) {
        Tell(dragged, &TakesDrag::WhenDragEnds, pointer);
    }
    clicked = dragged = touched = nullptr;
    if (pointer.id != Pointer::Mouse) {
        Hover(nullptr, pointer);
    }
}

void Grip::Hover(SceneObject* taker, const Pointer& pointer) {
    if (hovered == taker) {
        return;
    }
    Ref<SceneObject> left = hovered;
    // Set before the calls. WhenEntered then goes by the reference, not the bare pointer, as
    // WhenLeft may have removed the object.
    hovered = taker;
    Tell(left, &TakesHover::WhenLeft, pointer);
    Tell(hovered, &TakesHover::WhenEntered, pointer);
}

void Grip::TurnWheel(Vec2 place, Vec2 turned) {
    Tell(FindTaker<TakesWheel>(ObjectAt(place)), &TakesWheel::WhenWheelTurned, turned);
}

}  // namespace engine
