#include "engine/scene/SceneObject.h"
#include "park/buildings/BuildingAnimation.h"
#include "park/touch/BaseInteractableGameobject.h"

namespace park {

// A thing that answers a tap as buildings do, with its own animation, and does nothing else.
class ThingInteract : public InteractableObject3D {
    REFLECTED(InteractableObject3D)

    void OnClick(const engine::Pointer&) override {
        Object().Need<BuildingAnimation>().AnimateClick();
    }
};

FIELDS(ThingInteract)

}  // namespace park
