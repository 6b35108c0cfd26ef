#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/tournaments/ILevelPoints.h"
#include "events/tournaments/TournamentEventItem.h"
#include "match3/events/LeftBehind.h"
#include "ui/windows/WindowName.h"

namespace events {

// Counts in a level what brings points at the tables of its event, once the level is won. Each kind
// says what that is:
//
//     void OnRocket(match3::Slot* cell) override { Count(20, cell); }
//
// Whoever leaves the level is told first what stays behind.
class TournamentPointsPart : public CoreTaskLogicEventPart,
                             public ILevelPoints,
                             public match3::ITryAgainHandler,
                             public match3::ILeftBehindHandler {
    REFLECTED(CoreTaskLogicEventPart)

    ui::WindowName pointPopup = "Point3Popup";  // without one nobody is told

    TournamentPointsPart();

    const core::ChangingValue<int>& CurrentScores() const override { return m_CurrentScores; }
    engine::Vec3 SlotPosition() const override { return m_SlotPosition; }

    void OnInit() override;
    bool IsLogicAvailable() const override;
    void StartLevel() override;
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;
    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override;

    bool CanShow() const override;
    void Exit(std::function<void()> tryAgain, std::function<void()> leave) override;
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override;

protected:
    void Count(int points) { SetScores(m_CurrentScores.Value() + points); }
    void Count(int points, const match3::Slot* cell);  // there; null: nowhere on the board
    virtual int PointsForWin() const { return 0; }
    void AddToTable();

    bool IsWon() const { return isWon; }  // but what is left may still bring something
    TournamentEventItem* Tournament() const { return m_TournamentEventItem; }

private:
    void SetScores(int scores);

    engine::Ref<TournamentEventItem> m_TournamentEventItem;
    core::ChangingValue<int> m_CurrentScores;
    engine::Vec3 m_SlotPosition;
    bool isWon = false;
};

}  // namespace events
