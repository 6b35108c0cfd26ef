#pragma once

#include "story/graph/Node.h"

namespace story {

// Something that holds or doesn't. Whoever wants to know calls Update(), then GetState().
class ConditionNode : public Node {
    REFLECTED(Node)

    virtual void Update() {}
    virtual bool GetState() const { return _state; }

protected:
    bool _state = false;
};

}  // namespace story
