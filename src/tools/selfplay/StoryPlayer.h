#pragma once

#include "journal/UIQuestJournalWindow.h"

namespace tools {

// What people do with the journal: stars become afternoons of help, coins shorten the waiting, and
// animals learn.
struct StoryPlayer {
    // Whether there is anything in it that the player can begin, pay or end.
    static bool HasAnything();

    // What comes of a press: the journal closes for a scene or a level, or it can be closed.
    enum class Pressed { Leads, Stays };
    static Pressed PressAnything(journal::UIQuestJournalWindow& window);
};

}  // namespace tools
