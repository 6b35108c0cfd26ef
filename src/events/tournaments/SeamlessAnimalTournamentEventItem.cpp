#include "events/tournaments/TournamentEventItem.h"

namespace events {

// A race without an end. It is run on levels of its own, and at its table only the best run counts.
class SeamlessAnimalTournamentEventItem : public TournamentEventItem {
    REFLECTED(TournamentEventItem)

    // The player's best run.
    int GetScoreValue() const {
        const auto* table = GetPart<TournamentPart>();
        return table ? table->Scores : 0;
    }
};

FIELDS(SeamlessAnimalTournamentEventItem)

}  // namespace events
