#include "events/tournaments/TournamentRewardPart.h"

namespace events {

FIELDS(TournamentRewardPart)

}  // namespace events
