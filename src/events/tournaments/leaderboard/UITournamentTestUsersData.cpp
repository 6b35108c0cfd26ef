/*
 * Builds a random board in memory: rows with falling scores, one of them marked as the player's
 * unless the board is empty.
 */
#include "events/tournaments/leaderboard/UITournamentTestUsersData.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "social/friends/TestFriendsList.h"

namespace events {

TournamentLeaderBoardData UITournamentTestUsersData::NewTestData(int minePos, int lenght) {
    engine::Random& chance = engine::Random::Decoration();
    TournamentLeaderBoardData board{.type = "test", .id = "test", .totalCount = lenght};
    const int first = chance.Range(0, 6) * 100;
    for (int i = 0; i < lenght; ++i) {
        TournamentUserLeaderBoardData row;
        row.id = first + i;
        row.aid = chance.Range(-1, 4);
        row.name = row.fb = social::TestFriendsList::IdOf(first + i);
        row.rank = i + 1;
        // Scores fall by 9 a row and end at 9: with 5 rows they are 45, 36, 27, 18, 9.
        row.score = 9 * (lenght - i);
        board.list.push_back(row);
    }
    if (lenght > 0) {
        // A place beyond the end becomes the last: 12 among 10 rows gives index 9.
        const int mine = minePos < 1 ? chance.Range(0, lenght) : std::min(minePos, lenght) - 1;
        board.list[mine].mine = true;
    }
    return board;
}

}  // namespace events
