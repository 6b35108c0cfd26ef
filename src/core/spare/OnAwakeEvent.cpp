#include "engine/scene/Component.h"

namespace core {

// Calls out once, when its object is first active.
class OnAwakeEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onAwake;

    void WhenCreated() override { onAwake(); }
};

FIELDS(OnAwakeEvent, onAwake)

}  // namespace core
