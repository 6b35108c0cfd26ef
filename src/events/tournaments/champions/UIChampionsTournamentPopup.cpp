#include "events/tournaments/champions/UIChampionsTournamentPopup.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/CompositeEventItem.h"
#include "events/tournaments/TournamentGameServer.h"
#include "events/tournaments/champions/ChampionsTournamentPart.h"
#include "events/tournaments/leaderboard/UITournamentUser.h"
#include "social/teams/TeamsController.h"

namespace events {

using Battles = std::vector<ChampionsTournamentBattle>;

FIELDS(UIChampionsTournamentTeam, badge, _teamName, _teamScore)
FIELDS(UIChampionsTournamentPopup, battle, board, all, _leftTeam, _rightTeam, ladle, _roundText,
       _rounds, somethingWentWrong, cook)
METHODS(UIChampionsTournamentPopup, ShowBoard)

void UIChampionsTournamentTeam::SetData(const ChampionsTournamentTeamData& team, int score) {
    badge->Show(team.a);
    _teamName->SetText(team.n);
    _teamScore->SetText(PointsText(score));
}

static const ChampionsTournamentTeamData& TeamOf(const ChampionsTournamentLeaderboardData& data,
                                                 std::int64_t id) {
    static const ChampionsTournamentTeamData nobody;
    const auto team = std::ranges::find(data.teams, id, &ChampionsTournamentTeamData::tid);
    return team == data.teams.end() ? nobody : *team;
}

// It begins with the battle, also for whoever has left it at the board.
void UIChampionsTournamentPopup::OpenWindow() {
    board->SetActive(false);
    UISpecialEventPopup::OpenWindow();
}

void UIChampionsTournamentPopup::ShowBoard() {
    const bool isShown = board->IsOn();
    board->SetActive(!isShown);
    battle->SetActive(isShown);
}

void UIChampionsTournamentPopup::UpdateElements() {
    UISpecialEventPopup::UpdateElements();
    TournamentGameServer::Instance().GetChampionsLeaderBoards(
        [self = engine::Ref(this)](const ChampionsTournamentLeaderBoardResponse& response) {
            if (self) {
                const bool isOk = response.Status() == net::GameServerResponseStatus::Ok;
                self->somethingWentWrong->SetText(core::Language::Get(
                    isOk ? "TheGoldenLadle.NotIn" : "Table.NoConnection", "Events"));
                self->cook->SetActive(!isOk);
                self->UpdateLeaderBoard(response.data);
            }
        });
}

// Of the round that is cooked, as its icon says: after that it is too late to help.
void UIChampionsTournamentPopup::UpdateTimerText() {
    UISpecialEventPopup::UpdateTimerText();
    if (const auto* round = Item()->GetPart<TournamentPart>()) {
        timerTextElement->SetText(round->TimeLeftText());
    }
}

void UIChampionsTournamentPopup::UpdateLeaderBoard(const ChampionsTournamentLeaderboardData& data) {
    all->SetActive(!data.teams.empty());
    somethingWentWrong->Object().SetActive(data.teams.empty());
    battle->SetActive(!data.teams.empty() && !board->IsOn());
    if (data.teams.empty()) {
        board->SetActive(false);
        _roundText->SetText("");
        return;
    }
    ShowBattle(data);
    ShowRounds(data);
}

// The last in which the player's team cooks.
void UIChampionsTournamentPopup::ShowBattle(const ChampionsTournamentLeaderboardData& data) {
    const social::MyTeamItem* mine = social::TeamsController::Instance().CurrentTeam();
    const std::int64_t id = mine ? mine->id : 0;
    const Battles* rounds[] = {&data.r1, &data.r2, &data.r3};
    for (int round = ChampionsTournamentPart::MAX_ROUND; round >= 1; --round) {
        for (const ChampionsTournamentBattle& one : *rounds[round - 1]) {
            if (one.t0.tid == id || one.t1.tid == id) {
                const bool isFirst = one.t0.tid == id;
                return ShowBattle(data, round, isFirst ? one.t0 : one.t1, isFirst ? one.t1 : one.t0,
                                  one.wtid);
            }
        }
    }
}

void UIChampionsTournamentPopup::ShowBattle(const ChampionsTournamentLeaderboardData& data,
                                            int round, const ChampionsTournamentMember& mine,
                                            const ChampionsTournamentMember& other,
                                            std::int64_t winner) {
    constexpr float Most = 20;  // degrees
    _leftTeam->SetData(TeamOf(data, mine.tid), mine.s);
    _rightTeam->SetData(TeamOf(data, other.tid), other.s);
    const float all = static_cast<float>(std::max(mine.s + other.s, 1));
    ladle->SetAngles({0, 0, Most * static_cast<float>(mine.s - other.s) / all});
    cook->SetActive(winner == 0 || winner == mine.tid);
    const char* key = winner == 0          ? "TheGoldenLadle.Line"
                      : winner == mine.tid ? "TheGoldenLadle.Win"
                                           : "TheGoldenLadle.End";
    _roundText->SetText(engine::Format(core::Language::Get(key, "Events"), round));
}

void UIChampionsTournamentPopup::ShowRounds(const ChampionsTournamentLeaderboardData& data) {
    std::vector<std::int64_t> places;
    for (const Battles* round : {&data.r1, &data.r2, &data.r3}) {
        const std::size_t room = round == &data.r1 ? 8 : round == &data.r2 ? 4 : 2;
        const std::size_t end = places.size() + room;
        for (const ChampionsTournamentBattle& one : *round) {
            places.push_back(one.t0.tid);
            places.push_back(one.t1.tid);
        }
        places.resize(end);
    }
    places.push_back(data.r3.empty() ? 0 : data.r3.front().wtid);
    for (std::size_t i = 0; i < std::min(places.size(), _rounds.size()); ++i) {
        _rounds[i]->Object().SetActive(places[i] != 0);
        _rounds[i]->Show(TeamOf(data, places[i]).a);
    }
}

}  // namespace events
