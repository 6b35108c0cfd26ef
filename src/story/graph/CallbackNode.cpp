#include "story/graph/CallbackNode.h"

#include "story/graph/ActionManager.h"

namespace story {

FIELDS(CallbackNode)

void CallbackNode::AtSceneEnd(std::function<void()> callback) {
    if (ActionManager::Plays()) {
        ActionManager::Instance()->AddNodeAtFinish(
            std::make_unique<CallbackNode>(std::move(callback)));
    } else {
        callback();
    }
}

}  // namespace story
