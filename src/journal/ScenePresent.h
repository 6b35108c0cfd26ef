#pragma once

#include <functional>
#include <utility>

#include "story/graph/ActionManager.h"
#include "story/graph/ActionNode.h"

namespace journal {

// What a scene brings comes at its end, also when it is skipped, and is saved with it. So it is
// there once, wherever the game was ended.
class ScenePresent : public story::InstantNode {
public:
    explicit ScenePresent(std::function<void()> give) : give(std::move(give)) {}
    void Apply() override { give(); }

    // At the end of what plays, or else at once.
    static void Bring(std::function<void()> give) {
        if (story::ActionManager::Plays()) {
            story::ActionManager::Instance()->AddNodeAtFinish(
                std::make_unique<ScenePresent>(std::move(give)));
        } else {
            give();
        }
    }

private:
    std::function<void()> give;
};

}  // namespace journal
