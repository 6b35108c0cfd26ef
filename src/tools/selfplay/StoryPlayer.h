#pragma once

#include "journal/UIQuestJournalWindow.h"

namespace tools {

// Spends stars as people do: with the rows of the journal.
struct StoryPlayer {
    // Whether today has a quest that can be paid, or ended.
    static bool HasQuest();
    // False when no row could be pressed.
    static bool PressQuest(journal::UIQuestJournalWindow& window);
};

}  // namespace tools
