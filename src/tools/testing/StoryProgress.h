#pragma once

#include "story/quests/QuestSystem.h"

namespace tools {

// Brings the story forward without anybody watching: scenes leave the park as they would when the
// player skips them, and no time passes. Asked, the player gives the first answer.
struct StoryProgress {
    // As far as somebody comes who has won so many stars.
    static void GoOnFor(int stars);
    // Everything that comes before this quest. Its own scene plays then.
    static void GoOnTo(story::Quest& quest);

    // What the player could begin now, of today or else of the animals' wishes; null: nothing is
    // left.
    static story::Quest* FindNext();

    // What somebody does who reads along: a tap, or this answer, counted from 1.
    static void GoOn(int answer);
    // Whether a scene waits for a decision that is the player's.
    static bool IsPlayerAsked();
};

}  // namespace tools
