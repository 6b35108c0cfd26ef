#include <algorithm>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/types/Platform.h"
#include "core/util/Settings.h"
#include "game/settings/RemoteConfig.h"
#include "settings/GameSettings.h"

// On what the game runs, and what its makers have switched on.

namespace story {

using core::ConditionNode;

class AplicationPlatformsConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    std::vector<core::Platform> availablePlatforms;

    bool GetState() const override {
        return std::ranges::find(availablePlatforms, core::ThisPlatform) !=
               availablePlatforms.end();
    }
};

// There is no build of its own for China, so this holds unless the feature is only for that one.
class ChineeseBuildConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    bool _enableInChineeseBuild = false;

    bool GetState() const override { return !_enableInChineeseBuild; }
};

class InviteFriendsEnabledConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    bool EnableInviteFriends = false;

    void Update() override {
        const auto& settings = core::Settings::Get<settings::GameSettings>();
        _state = settings.inviteFriendsSettings.enableInviteFriends == EnableInviteFriends;
    }
};

// Whether the makers expect that somebody like this player will pay.
class SpendPredictionUserNode : public ConditionNode {
    REFLECTED(ConditionNode)

    bool isSpendPredicted = false;

    bool GetState() const override {
        const game::RemoteConfig* config = game::RemoteConfig::Instance();
        const bool isPredicted = config && config->GetBool(game::RemoteConfig::SPEND_PREDICTION);
        return isPredicted == isSpendPredicted;
    }
};

FIELDS(AplicationPlatformsConditionNode, availablePlatforms)
FIELDS(ChineeseBuildConditionNode, _enableInChineeseBuild)
FIELDS(InviteFriendsEnabledConditionNode, EnableInviteFriends)
FIELDS(SpendPredictionUserNode, isSpendPredicted)

}  // namespace story
