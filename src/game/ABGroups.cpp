/*
 * Sets up the player's test groups and works out how far the main line of levels goes.
 * InitABTesting takes the server's lists, draws a group and passes the event tests on to
 * EventsABTesting, which reports what has changed. For levels, CountLevels fills a gap in the
 * settings, while InitMaxLevel puts a limit for this player over them.
 */
#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOABGroup.h"
#include "engine/base/Random.h"
#include "game/GameController.h"
#include "match3/levels/LevelLoadController.h"
#include "net/gameserver/GameServer.h"

namespace game {

using analytics::AnalyticsController;
using analytics::IAbEventTestHandler;

std::string GameController::GetABTestGroupId() const {
    return StorageController::Instance()->data->abData.groupId;
}

int GameController::GetABTestVariant() const {
    return StorageController::Instance()->data->abData.variant;
}

void GameController::InitABTesting() {
    std::vector<std::string> groups;
    std::vector<std::string> events;
    // Without a server both lists stay empty: the group becomes empty too, and all saved event
    // tests are ended below.
    if (net::GameServer::HasInstance()) {
        groups = net::GameServer::Instance().GetABTestGroupIds();
        events = net::GameServer::Instance().GetABTestEventIds();
    }
    ABTestData& own = StorageController::Instance()->data->abData;
    // Drawn afresh at each call, and only from a list that has something in it.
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
    // An id held by itself joins the list, so that the comparison below treats it like the others,
    // and is then cleared.
    if (!saved.id.empty() && !IsAmong(saved.ids, saved.id)) {
        saved.ids.push_back(saved.id);
    }
    saved.id.clear();
    // Only differences are reported. With {a, b} saved and {b, c} from the server, a is ended, c
    // is set, and b causes no call.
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
    // Replaced last, because both loops need the former list.
    saved.ids = serverIds;
}

void GameController::GetMaxLevelFromServer() {
    if (!settings::ResourceManager::GetGameSettings().getMaxLevelFromServer ||
        !net::GameServer::HasInstance()) {
        return;
    }
    const int version = settings::ResourceManager::GetGeneralSettings().MajorBundleVersionInt();
    for (const auto& rule : net::GameServer::Instance().GetMaxLevelData()) {
        // A bound of 0 is open. For version 120, a rule with bmin 100 and bmax 0 applies, and one
        // with bmin 0 and bmax 110 doesn't. The loop goes on after a match, so the last fitting
        // rule wins.
        bool isForUs =
            (rule.bmin == 0 || version >= rule.bmin) && (rule.bmax == 0 || version <= rule.bmax);
        if (isForUs && rule.dep != 0 && rule.ndep != 0) {
            // Awaits IAPHistory: `dep` for who has bought something.
            GetProgress().MaxDefaultLevel = rule.ndep;
        }
    }
}

// Unless the settings say how far the main line goes, it goes as far as its list.
void GameController::CountLevels() {
    using core::Match3Type;
    settings::GameSettings& settings = settings::ResourceManager::GetGameSettings();
    const auto* line =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(Match3Type::Default, "");
    if (line && !settings::FindLine(settings.MaxMatch3Levels(), Match3Type::Default, "")) {
        // One past the number of levels: a list of 200 gives 201.
        int end = static_cast<int>(line->levels.size()) + 1;
        settings.AddMaxMatch3Level(Match3Type::Default, "", end);
    }
}

// It may end earlier for this player than for others.
void GameController::InitMaxLevel() {
    GetMaxLevelFromServer();
    // Zero means no limit. The value is kept in the progress, so one stored earlier still applies
    // when the server gives none.
    if (int last = GetProgress().MaxDefaultLevel) {
        settings::ResourceManager::GetGameSettings().SetMaxMatch3Level(core::Match3Type::Default,
                                                                       "", last);
    }
}

}  // namespace game
