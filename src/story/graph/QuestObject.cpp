/*
 * Turns the stages told in the data into ones that can be played, and hands the scene to
 * ActionManager. Playing starts in ShowCutscene(), either at once or from a callback when the
 * running scene is over.
 */
#include "story/graph/QuestObject.h"

#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "story/graph/ActionManager.h"

namespace story {

FIELDS(QuestObject, cutSceneName, stage)

static std::shared_ptr<ActionStage> Read(ActionStageNode& told) {
    // A new stage for each call, so two callers don't share one.
    auto stage = std::make_shared<ActionStage>();
    told.SetActions(*stage);
    return stage;
}

void QuestObject::GetActionStages(Stages& stages) {
    for (ActionStageNode& each : stage) {
        if (each.enable) {
            stages.push_back(Read(each));
        }
    }
}

// Unlike GetActionStages(), this doesn't look at `enable`: a stage that is switched off can still
// be had by its name. An unknown name gives null.
std::shared_ptr<ActionStage> QuestObject::GetStageByName(const std::string& name) {
    ActionStageNode* told = engine::FindIn(stage, name, &ActionStageNode::stageName);
    if (!told) {
        return nullptr;
    }
    std::shared_ptr<ActionStage> found = Read(*told);
    found->Name = name;
    return found;
}

void QuestObject::ShowCutscene() {
    ActionManager::Instance()->PlayQuestObject(*this, nullptr, ActionManager::Clear::No);
}

void QuestObject::AddToQueue(bool showIfNotRunning) {
    ActionManager& manager = *ActionManager::Instance();
    if (manager.IsRunning) {
        // This object may be gone when the other scene finishes, hence IfAlive.
        manager.AddOnFinishCallback(engine::IfAlive(this, &QuestObject::ShowCutscene));
    } else if (showIfNotRunning) {
        ShowCutscene();
    }
}

}  // namespace story
