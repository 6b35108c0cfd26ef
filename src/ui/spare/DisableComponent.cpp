#include "engine/scene/SceneObject.h"

namespace ui {

// Switches its object off before anybody sees it: others may have found it by then.
class DisableComponent : public engine::Component {
    REFLECTED(engine::Component)
    void WhenStarted() override { Object().SetActive(false); }
};

FIELDS(DisableComponent)

}  // namespace ui
