#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace park {

// How the buildings of one park scene stand.
class BuildingData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SBuilding {
        REFLECTED()
        std::string Name;
        std::string CurrentSkin;
        int State = 0;                   // a Building::State
        std::vector<std::string> Skins;  // those that were bought
    };
    std::vector<SBuilding> buildings;

    void Update() override;
    void Apply() override;
};

}  // namespace park
