#include "events/tournaments/points/TournamentPointsPart.h"

namespace events {

// A point for each rainbow, and two when it was mixed with another power-up.
class TournamentMatchRainbowsLogic : public TournamentPointsPart, public match3::IRainbowHandler {
    REFLECTED(TournamentPointsPart)

    void OnRainbow(match3::Slot* cell) override { Count(1, cell); }
    void OnRainbow(bool isMix, match3::Slot* cell) override { Count(isMix ? 2 : 1, cell); }
};

FIELDS(TournamentMatchRainbowsLogic)

}  // namespace events
