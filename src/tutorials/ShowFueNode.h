#pragma once

#include "story/graph/ActionNode.h"

namespace tutorials {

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

// Waits for its turn: until the scene is over, unless that waits for it, and among the windows.
class ShowFueInQueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)

    bool checkSave = false;   // only for players who haven't been shown it yet
    bool afterLevel = false;  // when they come back from the next one, with a star to spend

protected:
    bool ShowFUE() override;
};

}  // namespace tutorials
