#include "park/buildings/BuildingSkinGameObject.h"

namespace park {

FIELDS(BuildingSkinGameObject, goBuildingState, goWaitingForButtonState, goBuildState)

void BuildingSkinGameObject::UpdateByState(Building::State state) {
    const bool builds = state == Building::State::Building;
    const bool waits = state == Building::State::WaitingForButton;
    SetActiveSafely(goBuildingState, builds);
    SetActiveSafely(goWaitingForButtonState, waits);
    SetActiveSafely(goBuildState, !builds && !waits);
}

void BuildingSkinGameObject::SetActiveSafely(engine::SceneObject* object, bool active) {
    if (object) {
        object->SetActive(active);
    }
}

}  // namespace park
