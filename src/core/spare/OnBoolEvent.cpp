#include "engine/scene/Component.h"

namespace core {

// Hands a yes or no on, or its opposite.
class OnBoolEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<bool> sceneEvent;

    void InvokeBoolEvent(bool value) { sceneEvent(value); }
    void InvokeReversBoolEvent(bool value) { sceneEvent(!value); }
};

FIELDS(OnBoolEvent, sceneEvent)
METHODS(OnBoolEvent, InvokeBoolEvent, InvokeReversBoolEvent)

}  // namespace core
