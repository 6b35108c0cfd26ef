/*
 * Checks which days count as working days where weekends and holidays have been swapped, and how
 * play time adds up towards a day's limit. The second test works on the saved user data: trd holds
 * the day and trs the seconds played on it.
 */
#include "game/spare/ChinaUtils.h"

#include "game/save/SavePart.h"
#include "game/save/UserData.h"
#include "tests/StepUntil.h"
#include "tests/game/PlayedGame.h"

namespace game {

TEST(ChinaUtils, KnowsTheDaysThatTheStateHasMoved) {
    struct Case {
        int day;
        bool isWorkingDay;
    };
    for (const Case& c : std::initializer_list<Case>{{20201010, true},   // a Saturday
                                                     {20201005, false},  // a Monday
                                                     {20270103, false},  // any Sunday
                                                     {20270104, true}}) {
        EXPECT_EQ(ChinaUtils::IsWorkingDay(core::DateTimeUtils::ParseIntDate(c.day)),
                  c.isWorkingDay)
            << c.day;
    }
}

TEST_F(PlayedGame, CountsTheTimeOfMinorsUntilItIsOver) {
    auto& counted = game::Saved<UserData>();
    const core::DateTime today =
        std::chrono::floor<std::chrono::days>(core::DateTimeUtils::GetLocalDateTime());
    const float allowed = ChinaUtils::TodayRestrictionSeconds(today);
    // The condition is never true, so the game simply runs for the given seconds.
    auto playFor = [&](double seconds) {
        StepUntil([] { return false; }, seconds);
        return counted.trs;
    };
    counted.trd = static_cast<int>(core::DateTimeUtils::DateTimeToUnixTime(today));
    counted.trs = allowed - 2;
    ChinaUtils::StartRestrictionTimer(true);
    // With true nothing is counted; the same second counts after the call with false.
    EXPECT_EQ(playFor(1), allowed - 2);
    ChinaUtils::StartRestrictionTimer(false);
    EXPECT_NEAR(playFor(1), allowed - 1, 0.1);
    // Five more seconds would make allowed + 4, but the count stops at the limit.
    EXPECT_NEAR(playFor(5), allowed, 0.1);  // the dialog has come

    // A stored day other than today makes the count begin again from zero.
    counted.trd = 0;
    ChinaUtils::StartRestrictionTimer(false);
    EXPECT_NEAR(playFor(1), 1, 0.1);  // another day
}

}  // namespace game
