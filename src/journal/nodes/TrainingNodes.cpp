#include "journal/training/TrainingController.h"
#include "story/graph/ActionNode.h"

namespace journal {

// An animal can learn something from now on.
class UnlockTrainingItemNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string trainingItemKey;

    void Apply() override { TrainingController::Instance()->UnlockTrainingItem(trainingItemKey); }
};

// Whether the scene at the end of a training was seen.
class TrainingCutsceneConditionNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string trainingItemKey;
    CutsceneState cutsceneState = CutsceneState::NotOpen;

    void Update() override {
        const TrainingController* trainings = TrainingController::Instance();
        const TrainingItem* item =
            trainings ? trainings->GetTrainingItem(trainingItemKey) : nullptr;
        _state = item && item->cutsceneState == cutsceneState;
    }
};

FIELDS(UnlockTrainingItemNode, trainingItemKey)
FIELDS(TrainingCutsceneConditionNode, trainingItemKey, cutsceneState)

}  // namespace journal
