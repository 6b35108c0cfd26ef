/*
 * Keeps runs in LevelStat under their level's number, then writes such a record as JSON and reads
 * it back.
 */
#include "engine/scene/World.h"
#include "tools/autoplayer/LevelStat.h"

#include <gtest/gtest.h>

namespace tools {

using Progress = LevelStat::LevelProgress;

TEST(LevelStat, KeepsTheRunsOfEachLevelInTheirOrder) {
    engine::World world;
    LevelStat& stat = LevelStat::CreateInstance(false);
    stat.AddDataForLevel(7, {.moves = 30});
    stat.AddDataForLevel(7, {.moves = 20});
    // Nothing was added for level 8. Removing it must neither fail nor touch the runs of level 7.
    stat.RemoveDataForLevel(8);
    ASSERT_TRUE(stat.GetDataForLevel(7));
    EXPECT_EQ(*stat.GetDataForLevel(7), (std::vector<Progress>{{.moves = 30}, {.moves = 20}}));
    EXPECT_FALSE(stat.GetDataForLevel(8));
}

TEST(LevelStat, ReadsWhatItWrites) {
    LevelStat::LevelData level{7, {{37, 200, {{1, 30, 30}, {14, 5, 2}}}, {12, 20, {}}}};
    engine::Json json = level.SerializeToJson();
    // The exact text pins the names and order of the keys, and an empty collectData is still
    // written. Reading it back must give an equal record.
    EXPECT_EQ(json.Write(),
              R"({"level":7,"progress":[{"moves":37,"movesLimit":200,"collectData":)"
              R"([{"id":1,"need":30,"collected":30},{"id":14,"need":5,"collected":2}]},)"
              R"({"moves":12,"movesLimit":20,"collectData":[]}]})");
    EXPECT_EQ(LevelStat::LevelData::DeserializeFromJson(json), level);
}

}  // namespace tools
