#pragma once

#include <string>
#include <vector>

#include "engine/base/FindIn.h"
#include "engine/data/DataAsset.h"

namespace settings {

// By this number statistics know a step of a player's first evening.
struct TutorialStepId {
    REFLECTED()
    std::string stepId;
    int tutorialId = 0;
};

// Which steps are counted. All others are of no interest.
class TutorialStepIdSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:TutorialSettings";

    int maxLevel = 10;  // the last one whose tutorials are told step by step
    std::vector<TutorialStepId> steps;

    const TutorialStepId* Find(const std::string& step) const {  // null: nobody wants to know
        return engine::FindIn(steps, step, &TutorialStepId::stepId);
    }
};

}  // namespace settings
