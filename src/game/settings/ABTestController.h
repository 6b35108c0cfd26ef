#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace game {

// Shows different players different variants of something: by the last two digits of their account
// ids they fall into a hundred groups.
class ABTestController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings_ab:ABTestController";

    static constexpr const char* NAME = "ABTestController";

    struct Scenario {
        REFLECTED()
        std::string ID;
        std::vector<int> varians;  // the last group of each variant: 49 99 are two halves

        int GetVariant(int value) const;
    };

    Scenario* Find(const std::string& scenarioID);  // null when there is none
    // The first variant, 0, for a scenario that isn't there.
    int GetVariant(const std::string& scenarioID);

    // The player's group. It stays while the asset is loaded.
    int UserId();
    static int GroupOf(const std::string& accountId);

private:
    std::vector<Scenario> scenarios;
    int m_userId = -1;
};

}  // namespace game
