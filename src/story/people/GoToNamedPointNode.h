#pragma once

#include "park/ParkNames.h"
#include "story/people/WalkNode.h"

namespace story {

class GoToNamedPointNode : public WalkNode {
    REFLECTED(WalkNode)

    park::PlaceName pointName;

protected:
    void Walk(park::MovementController& walker, float speed) override {
        walker.MoveToTarget(pointName, speed, DirectionToLookAfter);
    }
};

}  // namespace story
