#include "engine/scene/Component.h"

namespace core {

// Calls out each time its object is switched on.
class OnEnableEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onEnable;

    void WhenEnabled() override { onEnable(); }
};

FIELDS(OnEnableEvent, onEnable)

}  // namespace core
