#pragma once

#include <optional>
#include <vector>

#include "engine/base/Vector.h"

namespace match3 {

constexpr int CoinsSlot = 12;  // of the goals, once they are reached

// What stands on the panel above a level, kept whether there is one on the screen or not: goals
// count what has flown to them also where nobody looks. Whoever shows it hears of each change.
struct LevelPanel {
    struct Goal {
        int id = 0;
        int count = 0;
        std::optional<int> need;  // none: it only counts
    };

    static int Level() { return level; }
    static int GetMovesCount() { return moves; }
    static float TimeLeft() { return timeLeft; }               // seconds
    static bool IsTimed() { return timed; }                    // time is shown in place of moves
    static float Energy() { return energy; }                   // how full the bottle is, 0 to 1
    static const std::vector<Goal>& Goals() { return goals; }  // from left to right
    static const Goal* FindGoal(int id);                       // null when there is none

    static void SetLevelNum(int number);
    static void SetMovesCount(int count);
    static void SetTimeLeft(float seconds);
    static void SetTimeLimitMode(bool isTimed);
    static void SetScore(float fill);
    static void AddSlotToCollectPanel(int id, std::optional<int> need = {});
    static void SetCollectPanelSlotData(int id, int count, std::optional<int> need = {});
    static void ResetProgress();
    static void ResetToInitialState();

    // Where things lie over a board that is seen as large as usual, on a screen of 1920 x 1080. So
    // a flight takes as long on every screen, and without one.
    static std::optional<engine::Vec3> GetCollectPanelSlotPos(int id);
    static constexpr engine::Vec3 PlaceOfEnergy{1.35f, 3.6f, 0};
    static constexpr engine::Vec3 PlaceOfMoves{0, 3.6f, 0};

private:
    static inline int level = 0;
    static inline int moves = 0;
    static inline float timeLeft = 0;
    static inline bool timed = false;
    static inline float energy = 0;
    static inline std::vector<Goal> goals;
};

}  // namespace match3
