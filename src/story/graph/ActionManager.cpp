#include "story/graph/ActionManager.h"

#include <algorithm>
#include <utility>

#include "engine/base/Log.h"
#include "story/dialogue/ChoiceDialogNode.h"

namespace story {

FIELDS(ActionManager)

void ActionManager::ReadFromScriptableObject(IStagesContainer& scene, IActionOwner* parent,
                                             Clear clear) {
    ParentAction = scene.Name();
    if (clear == Clear::Yes) {
        Stages old = std::exchange(StageQueue, {});
        for (std::shared_ptr<ActionStage>& stage : old) {
            stage->Stop();
        }
        IsRunning = false;
    }
    std::size_t before = StageQueue.size();
    scene.GetActionStages(StageQueue);
    for (std::size_t i = before; i < StageQueue.size(); ++i) {
        StageQueue[i]->ActionOwner = parent;
    }
}

void ActionManager::PlayQuestObject(IStagesContainer& scene, IActionOwner* parent, Clear clear) {
    ReadFromScriptableObject(scene, parent, clear);
    DoStart();
}

bool ActionManager::DoStart() {
    if (IsRunning) {
        return true;
    }
    if (!StartFirst()) {
        Stop();
        return false;
    }
    OnQueueStarted();
    IsRunning = true;
    return true;
}

bool ActionManager::StartFirst() {
    while (!StageQueue.empty() && !StageQueue.front()->Start()) {
        StageQueue.erase(StageQueue.begin());  // it has no nodes
    }
    return !StageQueue.empty();
}

void ActionManager::EachStep() {
    if (!IsRunning || _isPaused) {
        return;
    }
    if (StageQueue.empty()) {
        Stop();
        return;
    }
    for (const std::shared_ptr<ActionStage>& stage : Stages(StageQueue)) {
        if (stage->IsRunning) {
            stage->Update();
        }
        auto place = std::ranges::find(StageQueue, stage);
        if (place == StageQueue.end()) {
            return;  // one of its nodes has put another scene in place of this
        }
        if (stage->IsFinished) {
            StageQueue.erase(place);
            IsRunning = false;
            DoStart();
            return;
        }
    }
}

void ActionManager::Stop() {
    StageQueue.clear();
    IsRunning = false;
    OnQueueFinished();
    // Each may begin another scene, with callbacks of its own.
    for (std::function<void()>& action : std::exchange(onFinish, {})) {
        try {
            action();
        } catch (const std::exception& error) {
            engine::Log::Error("After a scene: {0}", error.what());
        }
    }
}

void ActionManager::SoftStop() {
    StageQueue.clear();
    IsRunning = false;
    onFinish.clear();
}

void ActionManager::NextStage() {
    if (!StageQueue.empty()) {
        std::shared_ptr<ActionStage> first = StageQueue.front();
        first->ForceFinish();
        std::erase(StageQueue, first);
    }
    IsRunning = false;
    DoStart();
}

void ActionManager::FinishActionYetNotFoundType(const engine::Type* kind) {
    if (StageQueue.empty()) {
        return;
    }
    std::shared_ptr<ActionStage> stage = StageQueue.front();
    std::vector<engine::Ref<ActionNode>> passed;
    for (std::size_t i = 0; i < stage->ActionQueue.size(); ++i) {
        engine::Ref<ActionNode> node = stage->ActionQueue[i];
        if (!node || &node->GetType() == kind) {
            return;
        }
        if (node->StopsSkipping() && !node->IsCompleted()) {
            if (auto* question = dynamic_cast<ChoiceDialogNode*>(node.Get())) {
                question->WhenSkippedTo(passed);
            }
            return;
        }
        node->ForceFinish();
        passed.push_back(node);
    }
}

void ActionManager::AddNodeAtFinish(std::unique_ptr<ActionNode> node) {
    if (!StageQueue.empty()) {
        StageQueue.back()->Append(std::move(node));
    }
}

void ActionManager::AddOnFinishCallback(std::function<void()> action) {
    onFinish.push_back(std::move(action));
}

void ActionManager::Afterwards(std::function<void()> action) {
    if (Plays()) {
        Instance()->AddOnFinishCallback(std::move(action));
    } else {
        action();
    }
}

}  // namespace story
