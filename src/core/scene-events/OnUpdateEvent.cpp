#include "engine/scene/Component.h"

namespace core {

// Calls out in every step.
class OnUpdateEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onUpdate;

    void EachStep() override { onUpdate(); }
};

FIELDS(OnUpdateEvent, onUpdate)

}  // namespace core
