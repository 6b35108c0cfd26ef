#include "engine/scene/Component.h"

namespace core {

// Calls out each time its object is switched off.
class OnDisableEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onDisable;

    void WhenDisabled() override { onDisable(); }
};

FIELDS(OnDisableEvent, onDisable)

}  // namespace core
