#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// The animal areas that the journal shows as unlocked.
class AreaData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SAreaData {
        REFLECTED()
        bool unlocked = false;
        std::string key;
    };

    std::vector<SAreaData> areas;

    bool IsAnyAreaUnlocked() const { return std::ranges::any_of(areas, &SAreaData::unlocked); }

    // Awaits AnimalAreaController: Update() lists the areas whose key the journal knows and shows
    // unlocked; Apply() passes each entry's flag on to the journal's area and skips unknown keys.
};

}  // namespace game
