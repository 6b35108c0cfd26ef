/*
 * Asks a table for its board and switches between the rows, a waiting sign and two blocks that
 * tell why there are no rows. SetData and UpdateView lead to Ask, whose answer reaches
 * OnGotLeaderBoard through a callback. `scores` and `shown` keep the points at the last request
 * and the table whose rows are seen.
 */
#include "events/tournaments/leaderboard/LeaderBoardScrollView.h"

#include "account/GameServer.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(LeaderBoardScrollView, users, waiting, noInternetBlock, noJoinedBlock, whom,
       OnLeaderboardReady)

void LeaderBoardScrollView::SetData(TournamentPart& table) {
    _tournamentPart = &table;
    Show(View::Waiting);
    Ask();
}

void LeaderBoardScrollView::SetTestData(const TournamentLeaderBoardData& board, int lastPosition) {
    _tournamentPart = nullptr;
    Show(View::Users);
    users->SetData(board, lastPosition);
}

void LeaderBoardScrollView::UpdateView() {
    // Ask notes the points before it sends the request, so repeated calls ask once per change.
    // After SetTestData there is no table and nothing is asked.
    if (_tournamentPart && _tournamentPart->Scores != scores) {
        Ask();
    }
}

void LeaderBoardScrollView::Ask() {
    scores = _tournamentPart->Scores;
    // An answer for a table that SetData has since replaced is dropped, or its rows would be shown
    // under the new table's Id.
    const auto answer = [self = engine::Ref(this),
                         asked = _tournamentPart](const TournamentLeaderBoardData* board) {
        // Whoever looks away hasn't seen their new place.
        if (self && self->TakesPart() && asked == self->_tournamentPart) {
            self->OnGotLeaderBoard(board);
        }
    };
    whom == TeamLeaderboardTypes::general ? _tournamentPart->GetLeaderBoard(answer)
                                          : _tournamentPart->AskForBoard(answer, whom);
}

void LeaderBoardScrollView::OnGotLeaderBoard(const TournamentLeaderBoardData* board) {
    if (board) {
        Show(View::Users);
        shown = _tournamentPart->Id;
        // LastPosition is read before ClearLastPositionByLeaderboard is called below, because the
        // glide has to start from the old place.
        users->SetData(*board, _tournamentPart->LastPosition);
        const int place = users->SelfPosition();
        if (place > 0 && whom == TeamLeaderboardTypes::general) {
            _tournamentPart->ClearLastPositionByLeaderboard(place);
        }
        OnLeaderboardReady();
    } else if (!users->scrollrect->Object().IsOn() || shown != _tournamentPart->Id) {
        // A failed request leaves rows of the same table standing. Otherwise online with 0 points
        // gives NotJoined; online with 50, or offline, gives NoInternet.
        const bool isAnswered = account::GameServer::Instance().IsOnline();
        Show(isAnswered && _tournamentPart->Scores == 0 ? View::NotJoined : View::NoInternet);
    }
}

void LeaderBoardScrollView::Show(View view) {
    users->scrollrect->Object().SetActive(view == View::Users);
    ui::SetActiveIfThere(waiting, view == View::Waiting);
    ui::SetActiveIfThere(noInternetBlock, view == View::NoInternet);
    ui::SetActiveIfThere(noJoinedBlock, view == View::NotJoined);
}

}  // namespace events
