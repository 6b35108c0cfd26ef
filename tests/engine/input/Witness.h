/*
 * Components that take pointer events and write them down as text instead of acting on them. They
 * append to one static string, so the events of several objects stand in the order in which they
 * came. A test puts them on its objects, moves the pointer and then takes the text, which also
 * clears it for the next check.
 */
#pragma once

#include <string>

#include "engine/input/Pointer.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// Writes down what it is told: "door pressed, door released, door clicked".
class Witness : public Component {
    REFLECTED(Component)
    static inline std::string heard;

    void Hear(const std::string& what) {
        heard += (heard.empty() ? "" : ", ") + Object().Name() + " " + what;
    }
    static std::string TakeHeard() { return std::exchange(heard, ""); }
};

class PressWitness : public Witness, public TakesPress {
    REFLECTED(Witness)
    void WhenPressed(const Pointer&) override { Hear("pressed"); }
    void WhenReleased(const Pointer&) override { Hear("released"); }
};

class ClickWitness : public Witness, public TakesClick {
    REFLECTED(Witness)
    void WhenClicked(const Pointer&) override { Hear("clicked"); }
};

class DragWitness : public Witness, public TakesDrag {
    REFLECTED(Witness)
    bool wanted = true;
    Vec2 way;
    bool WantsDrag(const Pointer&) const override { return wanted; }
    void WhenDragBegins(const Pointer&) override { Hear("drag"); }
    // Adds up the way instead of writing, so the text does not depend on how many steps a drag
    // takes.
    void WhenDragged(const Pointer& pointer) override { way += pointer.motion; }
    void WhenDragEnds(const Pointer&) override { Hear("dropped"); }
};

class HoverWitness : public Witness, public TakesHover {
    REFLECTED(Witness)
    void WhenEntered(const Pointer&) override { Hear("entered"); }
    void WhenLeft(const Pointer&) override { Hear("left"); }
};

}  // namespace engine
