#include "engine/scene/Routine.h"

namespace core {

// Calls out some time after its object is switched on or StartTimer is called. Each start counts
// by itself.
class OnDelayEvent : public engine::Component {
    REFLECTED(engine::Component)
    float delay = 0;  // seconds of game time
    engine::Event<> afterDelay;

    engine::Routine StartTimer() {
        co_await engine::Seconds(delay);
        afterDelay();
    }

    void WhenEnabled() override { StartTimer().Start(); }
};

FIELDS(OnDelayEvent, delay, afterDelay)
METHODS(OnDelayEvent, StartTimer)

}  // namespace core
