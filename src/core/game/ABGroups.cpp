#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOABGroup.h"
#include "core/game/GameController.h"
#include "engine/base/Random.h"

namespace core {

using analytics::AnalyticsController;
using analytics::DTOABGroup;
using analytics::IAbEventTestHandler;

std::string GameController::GetABTestGroupId() const {
    return StorageController::Instance()->data->abData.groupId;
}

int GameController::GetABTestVariant() const {
    return StorageController::Instance()->data->abData.variant;
}

void GameController::InitABTesting() {
    // Awaits GameServer: both lists are those of its login, GetABTestGroupIds() and
    // GetABTestEventIds().
    std::vector<std::string> groups;
    std::vector<std::string> events;
    ABTestData& own = StorageController::Instance()->data->abData;
    own.groupId = groups.empty() ? "" : engine::Random::Rules().Pick(groups);
    own.level = 0;
    EventsABTesting(events);
}

static bool IsAmong(const std::vector<std::string>& ids, const std::string& id) {
    return std::ranges::find(ids, id) != ids.end();
}

// The server decides in which tests the player is.
void GameController::EventsABTesting(const std::vector<std::string>& serverIds) {
    ABTestEventData& saved = StorageController::Instance()->data->abEventData;
    if (!saved.id.empty() && !IsAmong(saved.ids, saved.id)) {
        saved.ids.push_back(saved.id);
    }
    saved.id.clear();
    for (const std::string& id : saved.ids) {
        if (!IsAmong(serverIds, id)) {
            AnalyticsController::Call(&IAbEventTestHandler::EndAbGroup, {id});
        }
    }
    for (const std::string& id : serverIds) {
        if (!IsAmong(saved.ids, id)) {
            AnalyticsController::Call(&IAbEventTestHandler::SetAbGroup, {id});
        }
    }
    saved.ids = serverIds;
}

// The main line may end earlier for this player than for others.
void GameController::InitMaxLevel() {
    // Awaits GameServer: MaxDefaultLevel is that of the last entry of its GetMaxLevelData() that
    // holds, when getMaxLevelFromServer is set: `dep` for who has bought something, else `ndep`. An
    // entry holds from bmin to bmax of the major bundle version, 0 being no limit, and only with
    // both levels.
    if (int last = GetProgress().MaxDefaultLevel) {
        ResourceManager::GetGameSettings().SetMaxMatch3Level(match3::Match3Type::Default, "", last);
    }
}

}  // namespace core
