#pragma once

#include <functional>
#include <utility>

#include "story/graph/ActionNode.h"

namespace story {

// Calls code when a scene has come to its end, or was skipped. No file has one; features append it:
//
//     manager.AddNodeAtFinish(std::make_unique<CallbackNode>([] { ... }));
class CallbackNode : public InstantNode {
    REFLECTED(InstantNode)

    std::function<void()> callback;

    explicit CallbackNode(std::function<void()> callback) : callback(std::move(callback)) {
        DoNotWaitForFinish = true;
    }

    void Apply() override {
        if (callback) {
            callback();
        }
    }
};

}  // namespace story
