#pragma once

#include <array>
#include <cstdint>
#include <limits>
#include <string>

#include "sdk/core/CustomParams.h"

namespace sdk {

// One try at a match-3 level.
struct LevelAttemptInfo {
    static constexpr int Unset = std::numeric_limits<int>::min();  // isn't told at all

    int BundleVersion = 0;
    std::string ABGroup;
    bool IsTutorial = false;
    int TypeId = 0;
    int LevelId = 0;
    std::array<int, 4> Goals{};     // Goal1 to Goal4
    std::array<int, 4> TilesRec{};  // what was collected of them
    int StepsLim = 0;
    bool Completed = false;
    int AddSteps = 0;  // bought
    int BoostsOnLvl = 0;
    int BoostsBeforeLvl = 0;
    int UnusedSteps = 0;
    int GoldValue = 0;
    int CoinsSpent = 0;
    bool NewDepositor = false;
    double Gross = 0;
    int CompletedType = 0;

    int LevelVer = Unset;
    std::int64_t LevelVerDateInUnixTime = 0;
    int Crown = Unset;
    int depositorClient = Unset;
    std::array<int, 5> BeforeLvlBoosters{Unset, Unset, Unset, Unset, Unset};
    std::array<int, 5> OnLvlBoosters{Unset, Unset, Unset, Unset, Unset};
    std::array<int, 5> EventAvailable{Unset, Unset, Unset, Unset, Unset};

    bool IsDepositorClient() const { return depositorClient == 1; }
    void SetDepositorClient(bool is) { depositorClient = is; }

    CustomParams toCustomParams() const;
};

}  // namespace sdk
