#pragma once

#include <string>
#include <vector>

namespace game {

// In which tests the player is, and what the server has decided for them alone.
struct ABGroups {
    static std::string GetABTestGroupId();
    static int GetABTestVariant();

    static void InitABTesting();
    static void EventsABTesting(const std::vector<std::string>& serverIds);
    static void GetMaxLevelFromServer();
    static void InitMaxLevel();
};

}  // namespace game
