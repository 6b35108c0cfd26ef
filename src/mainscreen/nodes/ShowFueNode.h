#pragma once

#include "story/graph/ActionNode.h"

namespace mainscreen {

// Begins a tutorial of the park.
class ShowFueNode : public story::ActionNode {
    REFLECTED(story::ActionNode)

    std::string stageName;
    bool shouldWaitForFinish = false;

    void Start() override;
    void Finish() override;
    void ForceFinish() override;

protected:
    virtual bool ShowFUE();  // false when nothing is shown
};

}  // namespace mainscreen
