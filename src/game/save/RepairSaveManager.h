#pragma once

#include <limits>

namespace game {

class ProgressData;

// Saves of older versions may contradict what this one ships. Run after every load, this mends
// them.
class RepairSaveManager {
public:
    static constexpr int NoCap = std::numeric_limits<int>::max();

    // Levels of other lines that become levels of the main one lead no further than to the cap.
    explicit RepairSaveManager(int match3LevelCap = NoCap) : match3LevelCap(match3LevelCap) {}

    // A fault in it is logged; the game goes on with the save as far as it was mended.
    void RepairSave();

private:
    void MergeProgress(ProgressData& progress) const;
    static void DeleteDefaultMatch3FromAdditional(ProgressData& progress);

    int match3LevelCap;
};

}  // namespace game
