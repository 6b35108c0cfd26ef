#include "engine/scene/Component.h"

namespace core {

// Calls out when its object goes.
class OnDestroyEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> onDestroy;

    void WhenDestroyed() override { onDestroy(); }
};

FIELDS(OnDestroyEvent, onDestroy)

}  // namespace core
