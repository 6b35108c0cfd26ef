#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace journal {

// Which areas of animals the player has opened.
class AreaData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SAreaData {
        REFLECTED()
        bool unlocked = false;
        std::string key;
    };

    std::vector<SAreaData> areas;

    void Update() override;
    void Apply() override;
};

}  // namespace journal
