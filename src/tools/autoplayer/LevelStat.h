#pragma once

#include <map>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/base/Json.h"

namespace tools {

// How levels went that the computer has won: moves and goals of each run, by the level's number.
class LevelStat : public core::MonoSingleton<LevelStat> {
    REFLECTED(core::MonoSingleton<LevelStat>)

    struct CollectProgress {
        int id = 0;  // what the goal counts
        int need = 0;
        int collected = 0;

        engine::Json SerializeToJson() const;
        static CollectProgress DeserializeFromJson(const engine::Json& json);
        friend bool operator==(const CollectProgress&, const CollectProgress&) = default;
    };

    struct LevelProgress {
        int moves = 0;  // that were needed
        int movesLimit = 0;
        std::vector<CollectProgress> collectData;  // in the order of the goals

        engine::Json SerializeToJson() const;
        static LevelProgress DeserializeFromJson(const engine::Json& json);
        friend bool operator==(const LevelProgress&, const LevelProgress&) = default;
    };

    struct LevelData {
        int level = 0;
        std::vector<LevelProgress> progress;

        engine::Json SerializeToJson() const;
        static LevelData DeserializeFromJson(const engine::Json& json);
        friend bool operator==(const LevelData&, const LevelData&) = default;
    };

    using Runs = std::map<int, std::vector<LevelProgress>>;  // the oldest first

    std::string filepath = "levelstat.txt";
    Runs currData;

    void AddDataForLevel(int level, LevelProgress progress);
    const std::vector<LevelProgress>* GetDataForLevel(int level) const;  // null when there is none
    void RemoveDataForLevel(int level) { currData.erase(level); }

    // The runs live in memory alone: nothing is read or written.
    void LoadCurrent() { currData = ReadData(filepath); }
    void SaveCurrent() const { WriteData(currData, filepath); }
    static Runs ReadData(const std::string& /*file*/) { return {}; }
    static void WriteData(const Runs& /*runs*/, const std::string& /*file*/) {}
};

}  // namespace tools
