#pragma once

#include <string>
#include <vector>

#include "match3/levels/files/LevelData.h"

namespace match3 {

// A goal of a level as windows show it before anybody plays.
struct LevelTask {
    std::string name;  // the key of its text
    int id = 0;        // a ChipType
    int count = 0;
};

// What a level's data says about its goals.
struct LevelTasks {
    static std::vector<LevelTask> Of(const FieldData& data);

    static std::vector<Goal> Wanted(const FieldData& data);  // up to three kinds of piece
    static int JuiceGoal(const Jam& jam);                    // what its drops count as; 0: no goal
    static int CountCoins(const FieldData& data);
    // Why nobody can win the level, however he plays; empty when nothing is known against it.
    static std::string WhyNobodyWins(const FieldData& data);

    // Over all parts of a level.
    static bool HasPlaid(const FieldData& data);
    static int CountPlaidCells(const FieldData& data);
    static bool IsPlaidSuitable(const CellData& cell);  // it may be covered yet
};

}  // namespace match3
