#pragma once

#include "core/util/DateTimeUtils.h"

namespace game {

// How long minors may play on one day in mainland China. When that is over, a dialog says so and
// the game ends. Time counts while the game runs; a run that goes past midnight stays on the day on
// which it began.
struct ChinaUtils {
    static constexpr float WORKINGDAY_RESTRICTION_SECONDS = 5400;
    static constexpr float HOLIDAY_RESTRICTION_SECONDS = 10800;

    // Once, at the start, by whoever knows the player's age.
    static void StartRestrictionTimer(bool isAdult);

    static float TodayRestrictionSeconds(core::DateTime day);
    static bool IsWorkingDay(core::DateTime day);
};

}  // namespace game
