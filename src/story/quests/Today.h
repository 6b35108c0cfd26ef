#pragma once

#include "story/quests/QuestSystem.h"

namespace story {

// The day of the story that the player is in; null when there is none.
inline Day* Today() {
    QuestSystem* quests = QuestSystem::Instance();
    Chapter* chapter = quests ? quests->GetCurrentChapter() : nullptr;
    return chapter ? chapter->GetCurrentDay() : nullptr;
}

}  // namespace story
