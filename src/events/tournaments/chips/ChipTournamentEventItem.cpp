#include "events/tournaments/TournamentEventItem.h"

namespace events {

// A tournament whose points are pieces that were cleared in levels. All that it does is done by its
// parts.
class ChipTournamentEventItem : public TournamentEventItem {
    REFLECTED(TournamentEventItem)
};

FIELDS(ChipTournamentEventItem)

}  // namespace events
