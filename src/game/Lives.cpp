#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "core/util/DateTimeUtils.h"
#include "game/GameController.h"
#include "game/products/DTOProduct.h"

namespace game {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;

// Should the clock have been set back, nobody waits longer for the next life.
static constexpr int LongestWaitForHeart = 12 * 60 * 60;

int GameController::MaxHearts() const {
    return settings::ResourceManager::GetGameSettings().maxHearts + additionalHearts;
}

void GameController::SetMaxHearts(int count) {
    additionalHearts = count - settings::ResourceManager::GetGameSettings().maxHearts;
}

void GameController::AddHearts(int count) {
    int old = GetHearts();
    int added = std::min(count, MaxHearts() - old);
    if (added > 0) {
        GetProgress().Hearts += added;
        HeartsChanged({old, old + added});
    }
}

void GameController::RemoveOneHeart() {
    int old = GetHearts();
    if (old > 0) {
        --GetProgress().Hearts;
        HeartsChanged({old, old - 1});
        OnLoseLife();
    }
}

bool GameController::TrySubstractHeart() {
    UpdateInfinityLives();
    bool costs = GetHearts() > 0 && !isInfiniteLives;
    if (costs) {
        RemoveOneHeart();
    }
    GetProgress().WinningStreak = 0;
    ++GetProgress().LosingStreak;
    ++sessionAttempts;
    return costs;
}

// --- they come back

static void ReportHeartFromTimer(int heartsNow) {
    AnalyticsController::Call(
        &analytics::IProductHandler::ProductMovements,
        {.productId = AnalyticsConstants::GS_PRODUCT_LIVES_ID,
         .productName = AnalyticsConstants::GS_PRODUCT_LIVES,
         .product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVE,
         .movement_source_type_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_TIMER,
         .movement_source_id = AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION,
         .amount = 1,
         .product_balance = heartsNow,
         .action = AnalyticsConstants::ProductMovementAction::Received});
}

// After an absence several come at once. Each begins its way when the one before it was due.
void GameController::UpdateHearts() {
    ProgressData& progress = GetProgress();
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    const int recoveryTime = settings::ResourceManager::GetGameSettings().heartRecoveryTime;
    if (!progress.WaitingForNextHeart && !IsHeartsLimitReached()) {
        progress.WaitingForNextHeart = true;
        progress.NextHeartRecoveryTime = now + recoveryTime;
    }
    ClampHeartTime();
    while (!IsHeartsLimitReached() && progress.NextHeartRecoveryTime < now) {
        AddHearts(1);
        ReportHeartFromTimer(GetHearts());
        if (!IsHeartsLimitReached()) {
            progress.NextHeartRecoveryTime += recoveryTime;
        }
    }
    if (IsHeartsLimitReached()) {
        progress.WaitingForNextHeart = false;
    }
}

void GameController::ClampHeartTime() {
    std::int64_t& next = GetProgress().NextHeartRecoveryTime;
    next = std::min(next, core::DateTimeUtils::GetCurrentTime() + LongestWaitForHeart);
}

std::int64_t GameController::GetHeartRecoveryTimeLeft() const {
    return GetProgress().NextHeartRecoveryTime - core::DateTimeUtils::GetCurrentTime();
}

bool GameController::IsWaitingForNextHeart(std::int64_t& fullTime) const {
    const ProgressData& progress = GetProgress();
    int othersMissing = MaxHearts() - GetHearts() - 1;
    fullTime = progress.WaitingForNextHeart
                   ? progress.NextHeartRecoveryTime +
                         std::int64_t(othersMissing) *
                             settings::ResourceManager::GetGameSettings().heartRecoveryTime
                   : 0;
    return progress.WaitingForNextHeart;
}

// --- for a time they aren't counted

void GameController::UpdateInfinityLives() {
    SetIsInfiniteLives(GetProgress().InfinityLivesFinishTime >=
                       core::DateTimeUtils::GetCurrentTime());
}

void GameController::SetIsInfiniteLives(bool infinite) {
    if (infinite != isInfiniteLives) {
        isInfiniteLives = infinite;
        OnIsInfiniteLivesChange(infinite);
    }
}

void GameController::UseInfinityLives(int seconds) {
    ProgressData& progress = GetProgress();
    UpdateInfinityLives();  // the flag is that of the last step
    if (isInfiniteLives) {
        OnIsInfiniteLivesChange(true);
        progress.InfinityLivesFinishTime += seconds;
    } else {
        RefillHearts();
        progress.InfinityLivesStartTime = core::DateTimeUtils::GetCurrentTime();
        progress.InfinityLivesFinishTime = progress.InfinityLivesStartTime + seconds;
        SetIsInfiniteLives(true);
    }
}

std::int64_t GameController::GetInfinityLivesTimeLeft() const {
    return std::max<std::int64_t>(
        GetProgress().InfinityLivesFinishTime - core::DateTimeUtils::GetCurrentTime(), 0);
}

// Nothing lasts longer for a clock that was set back.
void GameController::CheckInfinityLifeTime() {
    if (core::DateTimeUtils::GetCurrentTime() <
        StorageController::Instance()->GetLastSessionTime()) {
        GetProgress().InfinityLivesStartTime = 0;
        GetProgress().InfinityLivesFinishTime = 0;
        ResetAllUnlimitedBoosters();
    }
}

}  // namespace game
