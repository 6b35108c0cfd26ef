#include "engine/base/Log.h"
#include "engine/scene/Component.h"

namespace core {

// Several of them in one component, told apart by their number.
class AnimationEvents : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<engine::Event<>> sceneEvents;

    void InvokeVoidEvent(int index) {
        if (index < 0 || index >= static_cast<int>(sceneEvents.size())) {
            engine::Log::Error("Index out of range");
            return;
        }
        sceneEvents[index]();
    }
};

FIELDS(AnimationEvents, sceneEvents)
METHODS(AnimationEvents, InvokeVoidEvent)

}  // namespace core
