/*
 * Counts the player's lives, gives them back over time and handles periods in which they cost
 * nothing. Once the game has started, each step first renews the flag for unlimited lives and then
 * settles the lives that are due. Counts and times lie in the saved ProgressData, while the flag
 * and the extra lives exist only in this object. Events go out after the count has changed, so
 * listeners read the new value.
 */
#include "game/Lives.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"
#include "core/util/SavedTime.h"
#include "core/util/Settings.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/products/DTOProduct.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "settings/GameSettings.h"

namespace game {

FIELDS(Lives)

using analytics::AnalyticsConstants;

void Lives::EachStep() {
    if (GameController::GameStarted()) {
        UpdateInfinityLives();
        UpdateHearts();
    }
}

int Lives::GetHearts() const {
    return Saved<ProgressData>().Hearts;
}

int Lives::MaxHearts() const {
    return core::Settings::Get<settings::GameSettings>().maxHearts + additionalHearts;
}

// Keeps the difference to the settings, since MaxHearts adds the two: with 5 in the settings, a
// count of 8 is stored as 3.
void Lives::SetMaxHearts(int count) {
    additionalHearts = count - core::Settings::Get<settings::GameSettings>().maxHearts;
}

void Lives::AddHearts(int count) {
    int old = GetHearts();
    // With 4 of 5 lives, adding 3 adds 1. When lives are full, or the count is zero or negative,
    // nothing changes and no event is raised.
    int added = std::min(count, MaxHearts() - old);
    if (added > 0) {
        Saved<ProgressData>().Hearts += added;
        HeartsChanged({old, old + added});
    }
}

void Lives::RemoveOneHeart() {
    int old = GetHearts();
    if (old > 0) {
        --Saved<ProgressData>().Hearts;
        HeartsChanged({old, old - 1});
        OnLoseLife();
    }
}

bool Lives::TrySubstractHeart() {
    // The flag dates from the last step, and the period may have run out since.
    UpdateInfinityLives();
    bool costs = GetHearts() > 0 && !isInfiniteLives;
    if (costs) {
        RemoveOneHeart();
    }
    // The streaks and the attempt count for every failure, also when no life was taken because
    // there were none or they were unlimited.
    Saved<ProgressData>().WinningStreak = 0;
    ++Saved<ProgressData>().LosingStreak;
    ++LevelLines::Instance()->sessionAttempts;
    return costs;
}

// --- they come back

static void ReportHeartFromTimer(int heartsNow) {
    DTOProduct::Of({AnalyticsConstants::GS_PRODUCT_LIVES_ID, AnalyticsConstants::GS_PRODUCT_LIVES},
                   1, heartsNow)
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_TIMER,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .Report(Moved::CameBack);
}

// After an absence several come at once. Each begins its way when the one before it was due.
void Lives::UpdateHearts() {
    ProgressData& progress = Saved<ProgressData>();
    const int recoveryTime = core::Settings::Get<settings::GameSettings>().heartRecoveryTime;
    // The countdown starts once, when lives first fall below the maximum. Losing more while it
    // runs doesn't put it off.
    if (!progress.WaitingForNextHeart && !IsHeartsLimitReached()) {
        progress.WaitingForNextHeart = true;
        progress.NextHeartRecoveryTime = core::DateTimeUtils::GetCurrentTime() + recoveryTime;
    }
    while (!IsHeartsLimitReached() &&
           core::SavedTime::Left(progress.NextHeartRecoveryTime, recoveryTime) < 0) {
        AddHearts(1);
        ReportHeartFromTimer(GetHearts());
        if (!IsHeartsLimitReached()) {
            // Counts on from the due time rather than from now, so time beyond it isn't lost. With
            // 1800 seconds per life, 2 of 5 lives and the next one 2000 seconds overdue, two come
            // back and the third is due in 1600.
            progress.NextHeartRecoveryTime += recoveryTime;
        }
    }
    if (IsHeartsLimitReached()) {
        progress.WaitingForNextHeart = false;
    }
}

// Means something only while a life is awaited: the due time isn't cleared when lives are full.
std::int64_t Lives::GetHeartRecoveryTimeLeft() const {
    return Saved<ProgressData>().NextHeartRecoveryTime - core::DateTimeUtils::GetCurrentTime();
}

bool Lives::IsWaitingForNextHeart(std::int64_t& fullTime) const {
    const ProgressData& progress = Saved<ProgressData>();
    // The next life has its own due time, so only those after it are multiplied. With 2 of 5
    // lives, the next due at 1000 and 1800 seconds each, all are back at 1000 + 2 * 1800 = 4600.
    int othersMissing = MaxHearts() - GetHearts() - 1;
    fullTime = progress.WaitingForNextHeart
                   ? progress.NextHeartRecoveryTime +
                         std::int64_t(othersMissing) *
                             core::Settings::Get<settings::GameSettings>().heartRecoveryTime
                   : 0;
    return progress.WaitingForNextHeart;
}

// --- for a time they aren't counted

void Lives::UpdateInfinityLives() {
    SetIsInfiniteLives(Saved<ProgressData>().InfinityLivesFinishTime >=
                       core::DateTimeUtils::GetCurrentTime());
}

void Lives::SetIsInfiniteLives(bool infinite) {
    if (infinite != isInfiniteLives) {
        isInfiniteLives = infinite;
        OnIsInfiniteLivesChange(infinite);
    }
}

void Lives::UseInfinityLives(int seconds) {
    ProgressData& progress = Saved<ProgressData>();
    // Without this, a period that ended at 1000 could still look active at 1005, and 600 more
    // seconds would end at 1600 instead of 1605.
    UpdateInfinityLives();  // the flag is that of the last step
    if (isInfiniteLives) {
        OnIsInfiniteLivesChange(true);
        progress.InfinityLivesFinishTime += seconds;
    } else {
        RefillHearts();
        progress.InfinityLivesStartTime = core::DateTimeUtils::GetCurrentTime();
        progress.InfinityLivesFinishTime = progress.InfinityLivesStartTime + seconds;
        // Comes after both times are set, so listeners to the change can already read the time
        // left.
        SetIsInfiniteLives(true);
    }
}

std::int64_t Lives::GetInfinityLivesTimeLeft() const {
    return std::max<std::int64_t>(
        Saved<ProgressData>().InfinityLivesFinishTime - core::DateTimeUtils::GetCurrentTime(), 0);
}

// Extra lives outlast a mere change of scene but no other kind of start.
static const ResetStep forgetExtraHearts(GameReset::ForgetExtraHearts, [](Start why) {
    if (why != Start::NewScene) {
        Lives::Instance()->ForgetExtraHearts();
    }
});

}  // namespace game
