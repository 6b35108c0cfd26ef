#include "engine/scene/Component.h"

namespace core {

// For the keys of clips, which call methods: this one calls whatever the scene has wired.
class VoidEvent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Event<> sceneEvent;

    void InvokeVoidEvent() { sceneEvent(); }
};

FIELDS(VoidEvent, sceneEvent)
METHODS(VoidEvent, InvokeVoidEvent)

}  // namespace core
