/*
 * Adds moves to the level being played, or does nothing without level logic. By default the new
 * count is set first and the session continues only if it is above zero; otherwise AddExtraMoves
 * does the work.
 */
#include "match3/products/Match3MovesSource.h"

#include "match3/moves/SessionAssistant.h"

namespace match3 {

using match3::SessionAssistant;

FIELDS(Match3MovesSource, canContinueSession)

void Match3MovesSource::DoAction(int count) {
    if (!SessionAssistant::Logic()) {
        return;
    }
    if (!canContinueSession) {
        return SessionAssistant::AddExtraMoves(count);
    }
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() + count);
    if (SessionAssistant::MovesCount() > 0) {
        SessionAssistant::Main().ContinueSession();
    }
}

}  // namespace match3
