#pragma once

#include <algorithm>

#include "engine/scene/Time.h"
#include "story/graph/ActionNode.h"
#include "story/graph/Hurry.h"

namespace story {

// Goes on for some seconds of game time.
class TimedNode : public WaitNode, public CanHurry {
    REFLECTED(WaitNode)

    float Duration = 0;

    void Start() override {
        ActionNode::Start();
        _endTime = engine::Time::Now() + Duration;
    }
    bool IsOver() override { return _endTime < engine::Time::Now(); }
    void Hurry() override { _endTime = std::min(_endTime, engine::Time::Now() + Seconds); }

protected:
    TimedNode() = default;  // no step by itself

    double _endTime = 0;
};

}  // namespace story
