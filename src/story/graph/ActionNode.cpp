#include "story/graph/ActionNode.h"

#include "story/graph/ActionStage.h"

namespace story {

FIELDS(ActionNode, DoNotWaitForFinish)
FIELDS(InstantNode)
FIELDS(WaitNode)

void ActionNode::Start() {
    CurrentState = DoNotWaitForFinish ? State::RunningDetached : State::Running;
}

void ActionNode::Finish() {
    CurrentState = State::Completed;
}

void ActionNode::ForceFinish() {
    CurrentState = State::Completed;
}

IActionOwner* ActionNode::ParentQuest() const {
    return ParentStage ? ParentStage->ActionOwner.Get() : nullptr;
}

std::string ActionNode::Whose(std::string name) const {
    if (IActionOwner* owner = name.empty() ? ParentQuest() : nullptr) {
        owner->TryRenameCharacterName(name);
    }
    return name;
}

void InstantNode::Start() {
    ActionNode::Start();
    Apply();
    Finish();
}

void InstantNode::ForceFinish() {
    // One that had its turn is left alone: a present would be given twice.
    bool isOver = IsCompleted();
    ActionNode::ForceFinish();
    if (!isOver && WhenSkipped() == Skipped::Applies) {
        Apply();
    }
}

void WaitNode::Update() {
    if (IsOver()) {
        Finish();
    }
}

}  // namespace story
