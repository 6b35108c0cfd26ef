#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"

namespace game {

// The tutorials that the player has completed, in levels and in the park. Whoever shows one asks
// here first.
class FUEData : public core::BaseData {
    REFLECTED(core::BaseData)

    std::vector<std::string> match3FUEs;  // their keys, in the order of their ends

    bool IsFueCompleted(const std::string& key) const;
    void SaveFue(const std::string& key);
    void ResetFue(const std::string& key) { std::erase(match3FUEs, key); }
    void ResetAllFue() { match3FUEs.clear(); }
};

}  // namespace game
