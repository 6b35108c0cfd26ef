/*
 * Shortens the running steps of the stage that is first in the queue, and tells whether a step
 * belongs to a queued stage.
 */
#include "story/graph/Hurry.h"

#include <algorithm>

#include "story/graph/ActionManager.h"

namespace story {

void HurryScene() {
    if (!ActionManager::Plays()) {
        return;
    }
    for (const engine::Ref<ActionNode>& node :
         ActionManager::Instance()->StageQueue.front()->ActionQueue) {
        // A cast across to another base: nodes without CanHurry give null and go on as they are.
        auto* hurried = dynamic_cast<CanHurry*>(node.Get());
        if (hurried && node->IsRunningAtAll()) {
            hurried->Hurry();
        }
    }
}

bool IsInScene(const ActionNode& node) {
    const ActionManager* scenes = ActionManager::Instance();
    // Stages that still wait count too. Without a manager the answer is false.
    return scenes && std::ranges::any_of(scenes->StageQueue, [&](const auto& stage) {
               return stage.get() == node.ParentStage.Get();
           });
}

}  // namespace story
