#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "story/graph/ActionNode.h"
#include "story/graph/IActionOwner.h"

namespace story {

// Nodes that play one after the other. One that needn't be waited for lets the next begin beside
// it.
class ActionStage : public engine::Referable {
public:
    std::vector<engine::Ref<ActionNode>> ActionQueue;  // those still to play
    std::vector<engine::Ref<core::ConditionNode>> Conditions;
    engine::Ref<IActionOwner> ActionOwner;
    bool IsRunning = false;
    bool IsFinished = false;
    std::string Name;
    int BaseWeight = 0;  // how often it is chosen among others,
    int Weight = 0;      // and how often since UpdateConditions(): 0 when a condition fails

    bool Start();  // false when it is empty
    void Update();
    void Stop();
    void ForceFinish();  // all of it is skipped
    void Reset();

    void Append(ActionNode& node);  // it waits for its turn
    void Append(std::unique_ptr<ActionNode> node);

    enum class Cloned { No, Yes };  // No: it takes the very nodes along
    std::shared_ptr<ActionStage> Duplicate(Cloned cloned);
    std::shared_ptr<ActionStage> DuplicateWithConditions(Cloned cloned);

    // Whether it may be chosen now.
    bool UpdateConditions();

private:
    bool UpdateRunning();

    std::vector<std::unique_ptr<core::Node>> own;  // made for this stage alone
};

}  // namespace story
