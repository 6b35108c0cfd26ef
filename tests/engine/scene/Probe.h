/*
 * Gathers the hooks, calls and events of all probes as lines in one shared list, each led by the
 * probe's label. Tests act on the scene and then compare what Taken() returns.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/World.h"

namespace engine {

// Writes down which of its hooks ran, in which order.
class Probe : public Component {
    REFLECTED(Component)

    std::string label = "probe";
    Ref<SceneObject> friendObject;
    Ref<Probe> friendProbe;
    Event<> poked;

    void Poke() { Note("poked"); }
    void Say(const std::string& word) { Note(word); }
    void Fail() { throw std::runtime_error("as told"); }

    void WhenCreated() override { Note("created"); }
    void WhenEnabled() override { Note("enabled"); }
    void WhenDisabled() override { Note("disabled"); }
    void WhenStarted() override { Note("started"); }
    void WhenDestroyed() override { Note("destroyed"); }
    void EachStep() override { Note("step"); }
    void EachLateStep() override { Note("late"); }

    void Note(const std::string& what) { notes.push_back(label + " " + what); }

    // Empties the list as it returns it, so a call gives just what came since the last one.
    static std::vector<std::string> Taken() { return std::exchange(notes, {}); }

private:
    // Shared, so the order between different objects shows. It outlasts a test, and leftovers must
    // be taken first.
    static inline std::vector<std::string> notes;
};

}  // namespace engine
