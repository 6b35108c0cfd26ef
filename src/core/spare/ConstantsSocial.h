#pragma once

namespace core {

// The board of completed levels at a platform's game service. Android's id is one of the
// DeploymentSettings.
struct ConstantsSocial {
    static constexpr const char* LEADERBOARD_LEVELS_ID_IOS = "levels_completed";
};

}  // namespace core
