/*
 * Turns an account id into a group and the group into a variant of a scenario. The group is worked
 * out at the first question and then kept in m_userId, so all scenarios see the same one.
 */
#include "game/settings/ABTestController.h"

#include <algorithm>

#include "account/GameServer.h"
#include "engine/base/FindIn.h"
#include "engine/base/Text.h"

namespace game {

FIELDS(ABTestController::Scenario, ID, varians)
FIELDS(ABTestController, scenarios)

int ABTestController::Scenario::GetVariant(int value) const {
    // The bounds must ascend, since the first one not below the value wins. With 49 99, group 49
    // gives variant 0 and group 50 gives 1. A value above the last bound falls back to 0.
    auto variant = std::ranges::find_if(varians, [value](int last) { return last >= value; });
    return variant == varians.end() ? 0 : static_cast<int>(variant - varians.begin());
}

ABTestController::Scenario* ABTestController::Find(const std::string& scenarioID) {
    return engine::FindIn(scenarios, scenarioID, &Scenario::ID);
}

int ABTestController::GetVariant(const std::string& scenarioID) {
    const Scenario* scenario = Find(scenarioID);
    return scenario ? scenario->GetVariant(UserId()) : 0;
}

int ABTestController::UserId() {
    // -1 means not yet worked out. The first call decides, even if there is no server at that
    // time.
    if (m_userId == -1) {
        bool hasServer = account::GameServer::HasInstance();
        m_userId = GroupOf(hasServer ? account::GameServer::Instance().GetActualId() : "");
    }
    return m_userId;
}

int ABTestController::GroupOf(const std::string& accountId) {
    // 1234567 gives 67; text that can't be read as a number counts as 0.
    return static_cast<int>(engine::ParseNumber<std::int64_t>(accountId).value_or(0) % 100);
}

}  // namespace game
