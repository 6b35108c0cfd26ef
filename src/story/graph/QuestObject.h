#pragma once

#include "story/graph/ActionStageNode.h"

namespace story {

// A scene: what is seen when a quest begins or ends, when somebody is touched, when an event
// starts.
class QuestObject : public core::Node, public IStagesContainer {
    REFLECTED(core::Node)

    std::string cutSceneName;
    std::vector<ActionStageNode> stage;

    std::string Name() const override { return AssetName(); }
    std::string CutsceneName() const override { return cutSceneName; }
    void GetActionStages(Stages& stages) override;
    std::shared_ptr<ActionStage> GetStageByName(const std::string& name) override;

    void ShowCutscene();  // behind those that play already
    // When a scene plays, this one follows it; `showIfNotRunning` is about when none does.
    void AddToQueue(bool showIfNotRunning);

    template <class Kind>
    void ForEachAction(const std::function<void(Kind&)>& action) {
        for (ActionStageNode& each : stage) {
            for (std::unique_ptr<ActionNode>& node : each.action) {
                if (auto* fitting = dynamic_cast<Kind*>(node.get())) {
                    action(*fitting);
                }
            }
        }
    }
};

}  // namespace story
