#include "journal/training/TrainingData.h"

#include "game/save/SavePart.h"
#include "journal/training/TrainingController.h"

namespace journal {

FIELDS(TrainingData::STraining, key, status, progress, cutsceneState)
FIELDS(TrainingData, isAvailable, isTrainingFUEWatched, trainings)

static const game::SavePart<TrainingData> trainingData("trainingData");

void TrainingData::Update() {
    TrainingController* controller = TrainingController::Instance();
    if (!controller) {
        return;
    }
    isAvailable = controller->IsOpen();
    isTrainingFUEWatched = controller->isTrainingFUEWatched;
    trainings.clear();
    for (const TrainingItem* item : controller->GetTrainingItems()) {
        const int progress = item->upgrade.upgrade.currentProgress;
        // One that is locked again still knows what it has done: its present comes once.
        if (item->currentStatus != park::Status::locked || progress > 0 || item->Finished()) {
            trainings.push_back({item->key, item->currentStatus, progress, item->cutsceneState});
        }
    }
}

void TrainingData::Apply() {
    TrainingController* controller = TrainingController::Instance();
    if (!controller) {
        return;
    }
    controller->isAvailable = isAvailable;
    controller->isTrainingFUEWatched = isTrainingFUEWatched;
    for (const STraining& saved : trainings) {
        if (TrainingItem* item = controller->GetTrainingItem(saved.key)) {
            item->upgrade.upgrade.currentProgress = saved.progress;
            item->currentStatus = saved.status;
            item->cutsceneState = saved.cutsceneState;
        }
    }
}

}  // namespace journal
