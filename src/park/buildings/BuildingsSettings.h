#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"
#include "park/shop/Status.h"

namespace park {

// All buildings of a park scene with their looks, in order.
class BuildingsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    enum class StepType {
        Default,   // the ruin
        Progress,  // on the way
        Final      // one of those that the player chooses from
    };
    struct CustomizationData {
        REFLECTED()
        int price = 0;
        int rating = 0;
        engine::PictureName sprite;
    };
    struct StepData {
        REFLECTED()
        std::string name;
        StepType stepType = StepType::Default;
        int backofficeId = 0;
        Status status = Status::unlocked;
        CustomizationData customizationData;
    };
    struct BuildingData {
        REFLECTED()
        std::string name;
        bool forceSave = false;  // its progress is saved, not worked out from the quests
        std::vector<StepData> steps;
    };

    std::vector<BuildingData> building;

    const StepData* Find(const std::string& buildingName, const std::string& step) const;
};

}  // namespace park
