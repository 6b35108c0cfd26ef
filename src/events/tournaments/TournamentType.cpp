#include "events/tournaments/TournamentType.h"

namespace events {

NAMES(TournamentType, day, week, month, _day3, _day3a, _day3b, _day3c, _team, _teamChest, _sAnimal,
      _teamCup, _dice)
NAMES(TournamentStatus, active, end, taken, next, none)
NAMES(TeamLeaderboardTypes, general, players, friends)

}  // namespace events
