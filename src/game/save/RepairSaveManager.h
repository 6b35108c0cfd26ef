#pragma once

namespace game {

class ProgressData;

// Saves of older versions may contradict what this one ships. Run after every load, this mends
// them.
class RepairSaveManager {
public:
    // A fault in it is logged; the game goes on with the save as far as it was mended.
    void RepairSave();

private:
    static void RepairBoosters(ProgressData& progress);
    static void MergeProgress(ProgressData& progress);
    static void DeleteDefaultMatch3FromAdditional(ProgressData& progress);
};

}  // namespace game
