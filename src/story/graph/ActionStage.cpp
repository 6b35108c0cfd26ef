#include "story/graph/ActionStage.h"

#include <algorithm>

#include "core/graph/Holds.h"
#include "engine/base/Log.h"
#include "story/graph/ConditionActionNode.h"

namespace story {

constexpr int HighestWeight = 10;

bool ActionStage::Start() {
    if (ActionQueue.empty()) {
        return false;
    }
    IsRunning = true;
    IsFinished = false;
    return true;
}

// What fails would fail again in each step: the scene would never end, and nothing is saved while
// one plays.
static void Call(ActionNode& node, void (ActionNode::*step)()) {
    try {
        (node.*step)();
    } catch (const std::exception& error) {
        engine::Log::Error("{0} in a scene ends: {1}", node.GetType().shortName, error.what());
        node.CurrentState = ActionNode::State::Completed;
    }
}

// A node may skip its own stage, end it, or put further nodes behind itself. So both walks count,
// and look anew at what stands there after each call.
void ActionStage::Update() {
    if (!IsRunning) {
        return;
    }
    std::erase(ActionQueue, nullptr);  // of a file that was unloaded
    if (ActionQueue.empty()) {
        Stop();
        return;
    }
    bool blocked = UpdateRunning();
    for (std::size_t i = 0; i < ActionQueue.size(); ++i) {
        engine::Ref<ActionNode> node = ActionQueue[i];
        if (node->IsCompleted()) {
            ActionQueue.erase(ActionQueue.begin() + static_cast<std::ptrdiff_t>(i));
            return;
        }
        if (!blocked && node->CurrentState == ActionNode::State::Waiting) {
            Call(*node, &ActionNode::Start);
            if (i < ActionQueue.size() && !ActionQueue[i]->DoNotWaitForFinish) {
                return;
            }
        }
    }
}

bool ActionStage::UpdateRunning() {
    bool blocked = false;
    for (std::size_t i = 0; i < ActionQueue.size(); ++i) {
        engine::Ref<ActionNode> node = ActionQueue[i];
        if (node->IsRunningAtAll()) {
            Call(*node, &ActionNode::Update);
        }
        blocked = blocked || (i < ActionQueue.size() && ActionQueue[i]->IsRunning());
    }
    return blocked;
}

void ActionStage::Stop() {
    auto queue = ActionQueue;
    for (engine::Ref<ActionNode>& node : queue) {
        if (node && node->IsRunningAtAll()) {
            node->Finish();
        }
    }
    ActionQueue.clear();
    IsRunning = false;
    IsFinished = true;
}

void ActionStage::ForceFinish() {
    for (std::size_t i = 0; i < ActionQueue.size(); ++i) {
        if (engine::Ref<ActionNode> node = ActionQueue[i]) {
            node->IsRunning() ? node->Finish() : node->ForceFinish();
        }
    }
    ActionQueue.clear();
}

void ActionStage::Reset() {
    for (engine::Ref<ActionNode>& node : ActionQueue) {
        node->CurrentState = ActionNode::State::Waiting;
    }
}

void ActionStage::Append(ActionNode& node) {
    node.CurrentState = ActionNode::State::Waiting;
    node.ParentStage = this;
    ActionQueue.push_back(&node);
}

void ActionStage::Append(std::unique_ptr<ActionNode> node) {
    Append(*node);
    own.push_back(std::move(node));
}

std::shared_ptr<ActionStage> ActionStage::Duplicate(Cloned cloned) {
    Reset();
    auto copy = std::make_shared<ActionStage>();
    for (engine::Ref<ActionNode>& node : ActionQueue) {
        if (cloned == Cloned::Yes) {
            copy->Append(
                std::unique_ptr<ActionNode>(static_cast<ActionNode*>(node->Clone().release())));
        } else {
            copy->Append(*node);
        }
    }
    copy->IsRunning = IsRunning;
    copy->IsFinished = IsFinished;
    copy->Name = Name;
    copy->ActionOwner = ActionOwner;
    return copy;
}

std::shared_ptr<ActionStage> ActionStage::DuplicateWithConditions(Cloned cloned) {
    std::shared_ptr<ActionStage> copy = Duplicate(cloned);
    for (engine::Ref<core::ConditionNode>& condition : Conditions) {
        core::ConditionNode* taken = condition;
        if (cloned == Cloned::Yes) {
            copy->own.push_back(condition->Clone());
            taken = static_cast<core::ConditionNode*>(copy->own.back().get());
        }
        copy->Conditions.push_back(taken);
        if (auto* guard = dynamic_cast<ConditionActionNode*>(taken)) {
            guard->ParentStage = copy.get();
        }
    }
    copy->BaseWeight = BaseWeight;
    copy->Weight = Weight;
    return copy;
}

bool ActionStage::UpdateConditions() {
    if (BaseWeight < 1) {
        return false;
    }
    BaseWeight = std::min(BaseWeight, HighestWeight);
    bool holds = std::ranges::all_of(Conditions, [](engine::Ref<core::ConditionNode>& condition) {
        return core::Holds(*condition);
    });
    Weight = holds ? BaseWeight : 0;
    return holds;
}

}  // namespace story
