#include "events/tournaments/STournamentEvent.h"

namespace events {

FIELDS(STournamentEvent::STournamentPart, id, FIELD_AS(type, "t"), FIELD_AS(status, "st"),
       FIELD_AS(end, "et"), FIELD_AS(position, "pos"), lastPosition, FIELD_AS(scores, "s"),
       lastScores, FIELD_AS(individual, "ins"))
FIELDS(STournamentEvent, FIELD_AS(joined, "j"), FIELD_AS(parts, "ps"), onItsWay, win)

}  // namespace events
