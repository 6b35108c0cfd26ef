#pragma once

#include "engine/scene/SceneObject.h"
#include "park/buildings/Building.h"

namespace park {

// What a look shows while the building takes its time, while it waits for a tap, and otherwise.
class BuildingSkinGameObject : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> goBuildingState;
    engine::Ref<engine::SceneObject> goWaitingForButtonState;
    engine::Ref<engine::SceneObject> goBuildState;

    void UpdateByState(Building::State state);
};

}  // namespace park
