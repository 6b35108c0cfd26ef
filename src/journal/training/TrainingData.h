#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "journal/training/TrainingItem.h"

namespace journal {

// What the animals have learned.
class TrainingData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct STraining {
        REFLECTED()
        std::string key;
        park::Status status = park::Status::locked;
        int progress = 0;
        CutsceneState cutsceneState = CutsceneState::NotOpen;
    };

    bool isAvailable = false;
    bool isTrainingFUEWatched = false;
    std::vector<STraining> trainings;

    void Update() override;
    void Apply() override;
};

}  // namespace journal
