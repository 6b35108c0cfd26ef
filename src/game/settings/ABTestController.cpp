#include "game/settings/ABTestController.h"

#include <algorithm>

#include "account/GameServer.h"
#include "engine/base/Text.h"

namespace game {

FIELDS(ABTestController::Scenario, ID, varians)
FIELDS(ABTestController, scenarios)

int ABTestController::Scenario::GetVariant(int value) const {
    auto variant = std::ranges::find_if(varians, [value](int last) { return last >= value; });
    return variant == varians.end() ? 0 : static_cast<int>(variant - varians.begin());
}

int ABTestController::GetVariant(const std::string& scenarioID) {
    auto scenario = std::ranges::find(scenarios, scenarioID, &Scenario::ID);
    return scenario == scenarios.end() ? 0 : scenario->GetVariant(UserId());
}

int ABTestController::UserId() {
    if (m_userId == -1) {
        bool hasServer = account::GameServer::HasInstance();
        m_userId = GroupOf(hasServer ? account::GameServer::Instance().GetActualId() : "");
    }
    return m_userId;
}

int ABTestController::GroupOf(const std::string& accountId) {
    return static_cast<int>(engine::ParseNumber<std::int64_t>(accountId).value_or(0) % 100);
}

}  // namespace game
