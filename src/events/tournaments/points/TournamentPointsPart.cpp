/*
 * Keeps the points of one level and hands them to the tournament event at its end. StartLevel sets
 * them to 0, and every later change passes through SetScores. A win runs SendRewardsBeforeConvert,
 * which marks the level as won and adds the points for it, then SendRewardsAfterConvert, which
 * delivers the sum. Until the win nothing reaches the event, so leaving earlier loses the points.
 */
#include "events/tournaments/points/TournamentPointsPart.h"

#include <utility>

#include "analytics/AnalyticsConstants.h"
#include "events/windows/UICollectPointPopup.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/board/Slot.h"

namespace events {

using Rewards = std::vector<settings::LevelReward>;

FIELDS(TournamentPointsPart, pointPopup)

TournamentPointsPart::TournamentPointsPart() {
    SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1);
}

void TournamentPointsPart::OnInit() {
    // Null for an event of another kind, and IsLogicAvailable then says no.
    m_TournamentEventItem = dynamic_cast<TournamentEventItem*>(EventItem.Get());
}

bool TournamentPointsPart::IsLogicAvailable() const {
    return m_TournamentEventItem && m_TournamentEventItem->IsRuningAndActive();
}

// --- counting

void TournamentPointsPart::StartLevel() {
    // Cleared before the score, or SetScores would announce a 0 for the last level.
    isWon = false;
    SetScores(0);
    CoreTaskLogicEventPart::StartLevel();
}

void TournamentPointsPart::Count(int points, const match3::Slot* cell) {
    // Set before the score changes, so whoever reacts to the change finds the matching position.
    m_SlotPosition = cell ? cell->Object().WorldPosition() : engine::Vec3();
    Count(points);
}

// A level that is won may still be paying when the game ends.
void TournamentPointsPart::SetScores(int scores) {
    m_CurrentScores.SetValue(scores);
    if (isWon) {
        // The whole sum is passed, not the increase.
        m_TournamentEventItem->SetOnItsWay(scores);
    }
}

void TournamentPointsPart::SendRewardsBeforeConvert(Rewards& rewards) {
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
    // Has to come before Count: that call announces everything so far, even if the win itself
    // brings 0. With 30 counted and 5 for the win, 35 is announced.
    isWon = true;
    Count(PointsForWin());
}

// Also when a race is over, which nobody wins.
void TournamentPointsPart::SendRewardsAfterConvert(Rewards& rewards) {
    CoreTaskLogicEventPart::SendRewardsAfterConvert(rewards);
    AddToTable();
}

void TournamentPointsPart::AddToTable() {
    // The sum isn't set back here, so this belongs once at the end of a level; a second call would
    // add the same points again.
    isWon = false;
    m_TournamentEventItem->AddScores(m_CurrentScores.Value(),
                                     analytics::AnalyticsConstants::SCORE_SOURCE_MATCH3);
}

// --- leaving

bool TournamentPointsPart::CanShow() const {
    return !pointPopup.empty() && m_CurrentScores.Value() > 0;
}

void TournamentPointsPart::Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) {
    UICollectPointPopup::Ask(pointPopup, *EventItem, [self = engine::Ref(this), tryAgain] {
        // The points go only once this callback runs, and before the new try begins.
        self->SetScores(0);
        tryAgain();
    });
}

void TournamentPointsPart::TellLeftBehind(std::vector<match3::LeftBehind>& all) const {
    if (CanShow()) {
        all.push_back(UICollectPointPopup::Tell(*EventItem, m_CurrentScores.Value()));
    }
}

}  // namespace events
