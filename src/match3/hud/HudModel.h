#pragma once

#include <optional>
#include <vector>

#include "engine/base/Vector.h"

namespace match3 {

// What a level tells its HUD, kept whether there is one on the screen or not: goals count what has
// flown to their slots also where nobody looks. Written through HUDController alone.
struct HudModel {
    struct GoalSlot {
        int targetId = 0;
        int count = 0;
        std::optional<int> need;  // none: it only counts
    };

    static inline int level = 0;
    static inline int moves = 0;
    static inline float timeLeft = 0;           // seconds
    static inline bool timed = false;           // time is shown in place of moves
    static inline float energy = 0;             // how full the bottle is, 0 to 1
    static inline std::vector<GoalSlot> goals;  // from left to right

    static GoalSlot* FindGoal(int targetId);  // null when there is none

    // Where a slot lies over a board that is seen as large as usual, on a screen of 1920 x 1080. So
    // a flight takes as long on every screen, and without one.
    static std::optional<engine::Vec3> PlaceOfGoal(int targetId);
    static constexpr engine::Vec3 PlaceOfEnergy{1.35f, 3.6f, 0};
    static constexpr engine::Vec3 PlaceOfMoves{0, 3.6f, 0};
};

}  // namespace match3
