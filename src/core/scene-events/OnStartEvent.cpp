#include "engine/scene/Component.h"

namespace core {

// Calls out once, before the first step.
class OnStartEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onStart;

    void WhenStarted() override { onStart(); }
};

FIELDS(OnStartEvent, onStart)

}  // namespace core
