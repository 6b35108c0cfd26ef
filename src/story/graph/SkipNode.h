#pragma once

#include "story/graph/TimedNode.h"

namespace story {

// Ends other steps of the scene after a while, which goes on meanwhile: "stop stroll after 3".
class SkipNode : public TimedNode {
    REFLECTED(TimedNode)

    engine::Refs<ActionNode> skipNodes;

    void Start() override {
        DoNotWaitForFinish = true;
        TimedNode::Start();
    }
    // A negative duration has no end of its own.
    bool IsOver() override { return Duration >= 0 && TimedNode::IsOver(); }
    void Finish() override {
        TimedNode::Finish();
        for (ActionNode* node : skipNodes) {
            if (!node->IsCompleted()) {
                node->Finish();
            }
        }
    }
};

}  // namespace story
