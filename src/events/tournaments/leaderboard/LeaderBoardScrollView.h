#pragma once

#include "events/tournaments/TournamentPart.h"
#include "events/tournaments/leaderboard/UITournamentUsersContainer.h"

namespace events {

// Who sits at a table, or why that can't be seen:
//
//     list->SetData(table);
//
// When the player's points change, as after a level, it is asked for anew, and the player is seen
// moving. What is shown stays until there is news.
class LeaderBoardScrollView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UITournamentUsersContainer> users;
    // In place of them.
    engine::Ref<engine::SceneObject> waiting;
    engine::Ref<engine::SceneObject> noInternetBlock;
    engine::Ref<engine::SceneObject> noJoinedBlock;  // the player has won nothing there yet

    // At a table of teams, "players" are those of the player's own. The place among them isn't the
    // table's.
    TeamLeaderboardTypes whom = TeamLeaderboardTypes::general;

    engine::Event<> OnLeaderboardReady;  // they have come

    void SetData(TournamentPart& table);
    void SetTestData(const TournamentLeaderBoardData& board, int lastPosition);  // no table's
    void UpdateView();  // the table may have changed

private:
    void Ask();
    void OnGotLeaderBoard(const TournamentLeaderBoardData* board);
    enum class View { Users, Waiting, NoInternet, NotJoined };
    void Show(View view);

    engine::Ref<TournamentPart> _tournamentPart;
    int scores = 0;     // the player's, when it was asked for
    std::string shown;  // whose users are seen
};

}  // namespace events
