#pragma once

#include "engine/data/Fields.h"

namespace events {

// Which table. Server, saves and data know them by these names and numbers.
enum class TournamentType {
    day = 0,
    week = 1,
    month = 2,
    _day3 = 3,
    _day3a = 4,
    _day3b = 5,
    _day3c = 6,
    _team = 7,
    _teamChest = 8,
    _sAnimal = 9,
    _teamCup = 10,
    _dice = 11
};

// How the player is doing there.
enum class TournamentStatus {
    active = 0,
    end = 1,    // the table is cleared, and the gift waits
    taken = 2,  // ... and was taken
    next = 3,   // it stands, and the player has won nothing there yet
    none = 4
};

// Who is listed at the table of a team.
enum class TeamLeaderboardTypes { general = 0, players = 1, friends = 2 };

}  // namespace events
