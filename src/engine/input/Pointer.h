#pragma once

#include <cstdint>

#include "engine/base/Vector.h"

namespace engine {

// The mouse or a finger, as it is in this step. Places are pixels of the screen, counted from its
// lower left corner.
struct Pointer {
    enum class Phase { Free, Pressed, Held, Released };

    static constexpr int Mouse = 0;  // fingers count from 1

    int id = Mouse;
    Phase phase = Phase::Free;
    Vec2 place;
    Vec2 motion;  // since the last step
    Vec2 pressedPlace;
    std::int64_t pressedStep = 0;
    bool drags = false;  // it has moved too far for a click

    bool IsDown() const { return phase == Phase::Pressed || phase == Phase::Held; }
};

// What a component can take from a pointer, by having these as further bases. Each kind goes by
// itself to the object under the pointer, or else to the nearest one above that takes it. There,
// all components that take it are called.

class TakesPress {
public:
    virtual void WhenPressed(const Pointer&) {}
    // Wherever it is by then, or when a drag of something else begins.
    virtual void WhenReleased(const Pointer&) {}

protected:
    ~TakesPress() = default;
};

class TakesClick {
public:
    // Pressed and released on the same object, without a drag in between.
    virtual void WhenClicked(const Pointer&) = 0;

protected:
    ~TakesClick() = default;
};

class TakesDrag {
public:
    // It was pressed here: a drag may follow. Said to all that could take it.
    virtual void WhenDragPossible(const Pointer&) {}
    // Who refuses leaves the drag to those above it, and only gets it when none of them wants it.
    virtual bool WantsDrag(const Pointer&) const { return true; }

    virtual void WhenDragBegins(const Pointer&) {}
    virtual void WhenDragged(const Pointer&) {}
    virtual void WhenDragEnds(const Pointer&) {}

protected:
    ~TakesDrag() = default;
};

class TakesHover {
public:
    // Also while it is held down and comes from elsewhere.
    virtual void WhenEntered(const Pointer&) {}
    virtual void WhenLeft(const Pointer&) {}

protected:
    ~TakesHover() = default;
};

class TakesWheel {
public:
    // In notches; up and to the right count above 0.
    virtual void WhenWheelTurned(Vec2 turned) = 0;

protected:
    ~TakesWheel() = default;
};

}  // namespace engine
