#pragma once

#include "story/graph/ActionNode.h"

namespace story {

// A talk is over: what was said goes, the park can be seen.
class HideTextNode : public ActionNode {
    REFLECTED(ActionNode)

    void Start() override;
    void Update() override;
    void ForceFinish() override;
};

}  // namespace story
