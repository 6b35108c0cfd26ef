#pragma once

#include "park/buildings/BaseBuildingInteractModifier.h"

namespace park {

// Calls out when its building is tapped.
class BuildingInteractEventModifier : public BaseBuildingInteractModifier {
    REFLECTED(BaseBuildingInteractModifier)
    engine::Event<> m_event;

    void StartInteract() override { m_event(); }
};

}  // namespace park
