#include "social/cups/CupController.h"

#include "analytics/AnalyticsController.h"
#include "analytics/DTOTrackProfile.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/FindIn.h"
#include "game/save/SavePart.h"
#include "social/teams/TeamsController.h"
#include "ui/windows/UIMainController.h"

namespace social {

using analytics::DTOTrackProfile;
using game::ProgressData;
using game::Saved;
using CupData = ProgressData::CupData;
using CupItem = CupSettings::CupItem;

const std::vector<CupItem>& CupController::Cups() {
    return core::Settings::Get<CupSettings>().items;
}

const CupItem* CupController::GetCupItemById(const std::string& id) {
    return engine::FindIn(Cups(), id, &CupItem::id);
}

CupData* CupController::GetCupDataById(const std::string& id) {
    return engine::FindIn(Saved<ProgressData>().cups, id, &CupData::id);
}

// --- points

// What is left over counts for the next rank.
static bool RaiseRank(CupData& cup, const CupItem& item) {
    const int before = cup.rank;
    while (cup.rank < CupSettings::MAX_RANK && cup.points >= item.ranks[cup.rank].requiredPoints) {
        cup.points -= item.ranks[cup.rank].requiredPoints;
        ++cup.rank;
    }
    return cup.rank > before;
}

static void OpenProfile() {
    using core::UIConstants;
    if (auto* profile = ui::UIMainController::FindWindow(UIConstants::POPUP_TOURNAMENT_CUP)) {
        profile->OpenWindowInQueue();
    }
}

void CupController::AddPoints(const std::string& id, int pointsToAdd) {
    const CupItem* item = GetCupItemById(id);
    if (!item) {
        return engine::Log::Error("There is no cup {0} for {1} points", id, pointsToAdd);
    }
    CupData* cup = GetCupDataById(id);
    if (!cup) {
        cup = &Saved<ProgressData>().cups.emplace_back(CupData{.id = id});
    }
    const bool isFirst = cup->totalPoints == 0 && pointsToAdd > 0;
    cup->points += pointsToAdd;
    cup->totalPoints += pointsToAdd;
    const bool isUpgrade = RaiseRank(*cup, *item);
    if (isFirst) {
        Track(DTOTrackProfile::ACTION_CUP_RECEIVED, id);
    }
    if (isUpgrade) {
        Track(DTOTrackProfile::ACTION_CUP_UPGRADE, id);
    }
    if (isFirst || isUpgrade) {
        OpenProfile();
    }
}

void CupController::ClearCupProgress(const std::string& id) {
    std::erase_if(Saved<ProgressData>().cups, [&id](const CupData& cup) { return cup.id == id; });
}

int CupController::GetTotalPoints(const std::string& id) {
    const CupData* cup = GetCupDataById(id);
    return cup ? cup->totalPoints : 0;
}

static CupProgress FullAt(int rank, const CupItem& item, const CupData& cup) {
    const int points = item.ranks[rank - 1].requiredPoints;
    return {points, points, rank, cup.totalPoints};
}

CupProgress CupController::GetCupProgress(const std::string& id) {
    const CupItem* item = GetCupItemById(id);
    const CupData* cup = GetCupDataById(id);
    if (!item) {
        return {};
    }
    if (!cup) {
        return {.requiredPoints = item->ranks[0].requiredPoints};
    }
    return cup->rank >= CupSettings::MAX_RANK
               ? FullAt(CupSettings::MAX_RANK, *item, *cup)
               : CupProgress{cup->points, item->ranks[cup->rank].requiredPoints, cup->rank,
                             cup->totalPoints};
}

CupProgress CupController::GetCupProgressBeforeRewardReceive(const std::string& id) {
    const CupItem* item = GetCupItemById(id);
    const CupData* cup = GetCupDataById(id);
    return item && cup && cup->rewardsReceived < cup->rank
               ? FullAt(cup->rewardsReceived + 1, *item, *cup)
               : GetCupProgress(id);
}

// --- rewards

std::optional<CupReward> CupController::GetNextCupReward() {
    for (const CupData& cup : Saved<ProgressData>().cups) {
        const CupItem* item = GetCupItemById(cup.id);
        if (item && cup.rewardsReceived < cup.rank) {
            return CupReward{cup.id, cup.rewardsReceived + 1,
                             item->ranks[cup.rewardsReceived].pack};
        }
    }
    return std::nullopt;
}

void CupController::ReceiveReward(const CupReward& reward) {
    if (CupData* cup = GetCupDataById(reward.cupId)) {
        cup->rewardsReceived = reward.rank;
        Track(DTOTrackProfile::ACTION_REWARD_RECEIVED, reward.cupId);
    }
}

// --- reports

static DTOTrackProfile Report(const std::string& action) {
    DTOTrackProfile report{.action = action, .userRating = Saved<ProgressData>().rt};
    if (const TeamItem* team = TeamsController::Instance().CurrentTeam()) {
        report.userTeam = team->id;
        report.teamRating = team->rating;
    }
    return report;
}

void CupController::Track(const std::string& action, const std::string& id) {
    const CupProgress progress = GetCupProgress(id);
    DTOTrackProfile report = Report(action);
    report.cupName = id;
    report.cupRank = progress.rank;
    report.cupProgress = progress.collectedPoints;
    analytics::AnalyticsController::Call(&analytics::IProfileHandler::TrackProfile, report);
}

void CupController::TrackOpen() {
    analytics::AnalyticsController::Call(&analytics::IProfileHandler::TrackProfile,
                                         Report(DTOTrackProfile::ACTION_OPEN));
}

}  // namespace social
