#pragma once

#include "core/graph/Node.h"

namespace core {

// Something that holds or doesn't. Whoever wants to know calls Update(), then GetState().
class ConditionNode : public Node {
    REFLECTED(Node)

    virtual void Update() {}
    virtual bool GetState() const { return _state; }

protected:
    bool _state = false;
};

}  // namespace core
