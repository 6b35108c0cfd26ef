/*
 * Adds count seconds to the time left, then continues the session if the sum is above zero;
 * without level logic it does nothing.
 */
#include "match3/products/Match3TimeSource.h"

#include "match3/moves/SessionAssistant.h"

namespace match3 {

using match3::SessionAssistant;

FIELDS(Match3TimeSource)

void Match3TimeSource::DoAction(int count) {
    if (!SessionAssistant::Logic()) {
        return;
    }
    SessionAssistant::SetTimeLeft(SessionAssistant::TimeLeft() + static_cast<float>(count));
    if (SessionAssistant::TimeLeft() > 0) {
        SessionAssistant::Main().ContinueSession();
    }
}

}  // namespace match3
