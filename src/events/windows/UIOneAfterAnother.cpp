#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"

namespace events {

// Each of `before` gives way to the one in `after` with the same place in the list, one after the
// other: people raise their hands.
class UIOneAfterAnother : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::SceneObject> before;
    engine::Refs<engine::SceneObject> after;
    float delay = 0.6f;  // seconds until the first
    float pause = 0.3f;

    void WhenEnabled() override {
        for (std::size_t i = 0; i < after.size(); ++i) {
            Switch(i, false);
        }
        Play().Start();
    }

private:
    engine::Routine Play() {
        co_await engine::Seconds(delay);
        for (std::size_t i = 0; i < after.size(); ++i) {
            Switch(i, true);
            co_await engine::Seconds(pause);
        }
    }
    void Switch(std::size_t place, bool isAfter) const {
        before[place]->SetActive(!isAfter);
        after[place]->SetActive(isAfter);
    }
};

FIELDS(UIOneAfterAnother, before, after, delay, pause)

}  // namespace events
