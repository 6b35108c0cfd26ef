#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "engine/data/Fields.h"

namespace events {

// What the save knows of the friends whom the player has invited.
class ReferralsData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct ReferralsItemData {
        REFLECTED()
        std::string id;
        int lvl = 0;    // levels that they had won when the player last looked
        int taken = 0;  // up to this level their gifts are taken, also where no server knows it yet
    };
    std::vector<ReferralsItemData> referrals;

    ReferralsItemData& Of(const std::string& id);  // a new one for who wasn't there

    int GetReferralLevel(const std::string& id) { return Of(id).lvl; }
    void SetReferralLevel(const std::string& id, int currentLevel) { Of(id).lvl = currentLevel; }
};

}  // namespace events
