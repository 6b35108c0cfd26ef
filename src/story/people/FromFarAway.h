#pragma once

#include "park/characters/MovementController.h"
#include "story/graph/Hurry.h"

namespace story {

// A scene may find people anywhere in the park, and the player waits for them: who is far away
// runs.
constexpr float LongestWalk = 2.2f;  // seconds

// Who is to be slow stays it, and so does who walks for himself.
inline bool IsWaitedFor(const ActionNode& walk, float speed) {
    constexpr float Usual = 1.5f;
    return speed >= Usual && IsInScene(walk);
}

}  // namespace story
