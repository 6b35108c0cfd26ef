#pragma once

#include <algorithm>

#include "park/ParkNames.h"
#include "story/people/WalkNode.h"

namespace story {

class GoToNamedPointNode : public WalkNode {
    REFLECTED(WalkNode)

    park::PlaceName pointName;

protected:
    void Walk(park::MovementController& walker, float speed) override {
        walker.MoveToTarget(pointName, speed, DirectionToLookAfter);
        if (const float hurried = SpeedForFarAway(walker, speed); hurried > speed) {
            walker.MoveToTarget(pointName, hurried, DirectionToLookAfter);
        }
    }

private:
    // A scene may find people anywhere in the park. Who is far away hurries, so that nobody has to
    // be waited for much longer than that. Who is to be slow stays it.
    static float SpeedForFarAway(const park::MovementController& walker, float speed) {
        constexpr float Patience = 4;  // seconds
        constexpr float Usual = 1.5f, Fastest = 4.5f;
        float way = 0;
        for (std::size_t i = 1; i < walker.Path.size(); ++i) {
            way += (walker.Path[i].position - walker.Path[i - 1].position).Length();
        }
        return speed < Usual ? speed : std::min(way / Patience, Fastest);
    }
};

}  // namespace story
