#pragma once

#include <string>

#include "engine/scene/Routine.h"
#include "events/BaseEventPart.h"

namespace events {

// What the player is told of an event's helpers, each once. The names are those of tutorials of the
// park.
class HelperFUEPart : public EventPart {
    REFLECTED(EventPart)

    std::string startFueName;         // who they are; the first of them is a present
    std::string switchHelperFueName;  // before a later level: there are others, too
    std::string scoreFueName;         // in a level: a helper's plate
    std::string spawnBoosterFueName;  // it is full for the first time

    // Unless the player has had it, or is being taught something else.
    void ShowFue(const std::string& name);
    static bool IsFueCompleted(const std::string& name);
    // Nobody throws before the player knows what comes.
    engine::Routine ExplainThrow();

    void OnInit() override {}
};

}  // namespace events
