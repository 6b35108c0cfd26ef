/*
 * Runs a timed routine around a logo's animation and reports both ends as events; it plays nothing
 * itself. With startDelay 0.5 and duration 2, OnStart comes after half a second and OnFinish at
 * about 2.5.
 */
#include "engine/base/Event.h"
#include "engine/scene/Routine.h"

namespace flow {

// Says when a logo's animation begins and when it is over.
class UIAnimationLogo : public engine::Component {
    REFLECTED(engine::Component)
    bool autoStart = true;
    engine::Event<> OnStart;
    engine::Event<> OnFinish;
    float startDelay = 0;  // seconds
    float duration = 0;

    // The way to start it when autoStart is off.
    void Do() { Play().Start(); }
    void WhenStarted() override {
        if (autoStart) {
            Do();
        }
    }

private:
    engine::Routine Play() {
        co_await engine::Seconds(startDelay);
        OnStart();
        co_await engine::Seconds(duration);
        OnFinish();
    }
};

FIELDS(UIAnimationLogo, autoStart, OnStart, OnFinish, startDelay, duration)
METHODS(UIAnimationLogo, Do)

}  // namespace flow
