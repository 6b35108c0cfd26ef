#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "park/stalls/BusinessItem.h"

namespace park {

// What the player has made of the stalls. Those that are still locked, or a gift, aren't in it.
class BusinessData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SavedBusiness {
        REFLECTED()
        std::string name;
        int state = 0;
        std::int64_t startTime = 0;
        int counter = 0;
        int day = 0;
        int buildZoneID = 0;
        int level = 0;
        int currentProgress = 0;
    };

    bool available = false;
    bool upgradeFUEWatched = false;
    std::vector<SavedBusiness> business;

    void Update() override;
    void Apply() override;
};

}  // namespace park
