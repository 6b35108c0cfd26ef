#include "analytics/DTOTournament.h"

#include "engine/base/Format.h"

namespace analytics {

std::string DTOTournamentShowUpEventData::ToString() const {
    return engine::Format(
        "isAuto: {0}, timeToEnd: {1}, cutSceneShowed: {2}, tournamentId: {3}, levelId {4}, "
        "isClientDepositor {5}",
        isAuto, timeToEnd, cutSceneShowed, tournamentId, levelId, isClientDepositor);
}

}  // namespace analytics
