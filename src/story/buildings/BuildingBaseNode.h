#pragma once

#include "park/ParkNames.h"
#include "park/buildings/LocationController.h"
#include "story/graph/ActionNode.h"

namespace story {

// Something that happens to a building of the park. One that isn't there is passed over.
class BuildingBaseNode : public InstantNode {
    REFLECTED(InstantNode)

    park::BuildingName BuildingName;

    park::Building* Building() const { return park::LocationController::Find(BuildingName); }

protected:
    BuildingBaseNode() = default;
};

}  // namespace story
