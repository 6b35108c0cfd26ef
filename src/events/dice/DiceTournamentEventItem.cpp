#include "events/dice/DiceTournamentEventItem.h"

namespace events {

FIELDS(DiceEventSaveItem, position, lap, due, fails)
FIELDS(DiceTournamentEventItem)

}  // namespace events
