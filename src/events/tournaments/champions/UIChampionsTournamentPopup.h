#pragma once

#include "engine/canvas/Label.h"
#include "events/tournaments/TournamentData.h"
#include "events/windows/UISpecialEventPopup.h"
#include "social/teams/windows/TeamBadge.h"

namespace events {

// A team at its stove.
class UIChampionsTournamentTeam : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<social::TeamBadge> badge;
    engine::Ref<engine::Label> _teamName;
    engine::Ref<engine::Label> _teamScore;

    void SetData(const ChampionsTournamentTeamData& team, int score);
};

// The cup of teams: the battle of today, and the board with all of them.
class UIChampionsTournamentPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::SceneObject> battle;
    engine::Ref<engine::SceneObject> board;
    engine::Ref<engine::SceneObject> all;              // leads to the board
    engine::Ref<UIChampionsTournamentTeam> _leftTeam;  // the player's
    engine::Ref<UIChampionsTournamentTeam> _rightTeam;
    engine::Ref<engine::SceneObject> ladle;  // leans towards who leads
    engine::Ref<engine::Label> _roundText;
    engine::Refs<social::TeamBadge> _rounds;        // eight, four, two, and who has won
    engine::Ref<engine::Label> somethingWentWrong;  // why there is nothing to see
    engine::Ref<engine::SceneObject> cook;          // as long as the team has something to win

    void OpenWindow() override;
    void ShowBoard();  // or the battle again
    bool HasBoard() const { return all->IsActive(); }
    bool IsKnown() const { return HasBoard() || somethingWentWrong->Object().IsActive(); }

protected:
    void UpdateElements() override;
    void UpdateTimerText() override;

private:
    void UpdateLeaderBoard(const ChampionsTournamentLeaderboardData& data);
    void ShowBattle(const ChampionsTournamentLeaderboardData& data);
    void ShowBattle(const ChampionsTournamentLeaderboardData& data, int round,
                    const ChampionsTournamentMember& mine, const ChampionsTournamentMember& other,
                    std::int64_t winner);
    void ShowRounds(const ChampionsTournamentLeaderboardData& data);
};

}  // namespace events
