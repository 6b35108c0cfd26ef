#pragma once

#include <functional>
#include <utility>

#include "story/graph/ActionNode.h"

namespace story {

// Calls code when a scene has come to its end, or was skipped. No file has one; features append it.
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

    // Behind what plays, or else at once. It is saved with the scene: what a scene brings is there
    // once, wherever the game was ended.
    static void AtSceneEnd(std::function<void()> callback);
};

}  // namespace story
