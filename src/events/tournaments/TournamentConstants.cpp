#include "events/tournaments/TournamentConstants.h"

namespace events {

FIELDS(TournamentConstants::BoosterScore, type, score)
FIELDS(TournamentConstants, scoresByRocket, scoresByRainbow, scoresByBomb, scoresByLeftMove,
       scoreByBooster)

}  // namespace events
