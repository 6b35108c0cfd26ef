#pragma once

#include "events/tournaments/TournamentData.h"

namespace events {

// A table full of people who don't exist, to look at its list without a server.
struct UITournamentTestUsersData {
    // The player sits at `minePos`, counted from 1; 0: anywhere.
    static TournamentLeaderBoardData NewTestData(int minePos, int lenght);
};

}  // namespace events
