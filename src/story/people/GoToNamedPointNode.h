#pragma once

#include "story/people/WalkNode.h"

namespace story {

class GoToNamedPointNode : public WalkNode {
    REFLECTED(WalkNode)

    std::string pointName;

protected:
    void Walk(park::MovementController& walker, float speed) override {
        walker.MoveToTarget(pointName, speed, DirectionToLookAfter);
    }
};

}  // namespace story
