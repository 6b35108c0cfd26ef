/*
 * Counts the seconds played in one day and ends the game when the day's allowance is used up.
 * StartRestrictionTimer() decides whether to count, clears the saved counter on a new day and
 * starts CountUntil(), which ends in the dialog. Day and seconds live in UserData; the allowance
 * follows from the weekday and the two lists of exceptions.
 */
#include "game/spare/ChinaUtils.h"

#include <algorithm>
#include <span>

#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Device.h"
#include "engine/scene/Time.h"
#include "game/save/SavePart.h"
#include "game/save/UserData.h"
#include "net/platform/MainNativeController.h"

namespace game {

using core::DateTime;

// Days off that would be working days, and the other way round. The state announces them each year.
constexpr int HOLIDAYS[] = {20200101, 20200124, 20200125, 20200126, 20200127, 20200128, 20200129,
                            20200130, 20200404, 20200405, 20200406, 20200501, 20200502, 20200503,
                            20200504, 20200505, 20200625, 20200626, 20200627, 20201001, 20201002,
                            20201003, 20201004, 20201005, 20201006, 20201007, 20201008};
// Dates are written as year, month and day in one number: 20200119 is 19 January 2020, a Sunday.
constexpr int WORKINGDAYS[] = {20200119, 20200201, 20200426, 20200509,
                               20200628, 20200927, 20201010};

static bool Contains(std::span<const int> days, std::chrono::local_days day) {
    return std::ranges::any_of(days, [day](int one) {
        return std::chrono::floor<std::chrono::days>(core::DateTimeUtils::ParseIntDate(one)) == day;
    });
}

bool ChinaUtils::IsWorkingDay(DateTime moment) {
    const auto day = std::chrono::floor<std::chrono::days>(moment);
    const unsigned weekday = std::chrono::weekday(day).iso_encoding();
    // Holidays are checked first, then the extra working days, then the weekday, where Monday is 1
    // and Sunday 7. So Friday 20200124 is free and Sunday 20200119 is not. For a year without
    // entries the weekday alone decides.
    return !Contains(HOLIDAYS, day) && (Contains(WORKINGDAYS, day) || weekday <= 5);
}

float ChinaUtils::TodayRestrictionSeconds(DateTime day) {
    return IsWorkingDay(day) ? WORKINGDAY_RESTRICTION_SECONDS : HOLIDAY_RESTRICTION_SECONDS;
}

// Whatever the player answers, it is over for today.
static void ShowRestrictionPopup() {
    net::MainNativeController::ShowDialog(
        "注意", "亲爱的玩家，您今日的游玩时间已达上限。请明天再来！",
        core::Language::Get("DownloadableContentInfo.ButtonYes", "Predef"), "",
        [](int) { engine::Device::Quit(); });
}

// The save says how far it has come, so that a restart doesn't begin anew.
static engine::Routine CountUntil(float allowed) {
    // Summed as a double: near 5400 a float moves in steps of about 0.0005, and the rounding of
    // many short frames would add up.
    double played = Saved<UserData>().trs;
    // A saved time past the limit skips the loop, so a restart on the same day brings the dialog
    // at once.
    while (played <= allowed) {
        co_await engine::NextStep();
        played += engine::Time::RealDelta();
        Saved<UserData>().trs = static_cast<float>(played);
    }
    ShowRestrictionPopup();
}

void ChinaUtils::StartRestrictionTimer(bool isAdult) {
    UserData& counted = Saved<UserData>();
    // Adults are counted only if `rt` is set in their save.
    if (isAdult && !counted.rt) {
        return;
    }
    const DateTime today =
        std::chrono::floor<std::chrono::days>(core::DateTimeUtils::GetLocalDateTime());
    // Taken from the start of the local day, so it is the same number all day. With the exact
    // time, each start would look like a new day and clear the counter.
    const int day = static_cast<int>(core::DateTimeUtils::DateTimeToUnixTime(today));
    if (counted.trd != day) {
        counted.trd = day;
        counted.trs = 0;
    }
    core::InvokeHelper::Invoke(CountUntil(TodayRestrictionSeconds(today)));
}

}  // namespace game
