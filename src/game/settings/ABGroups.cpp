/*
 * Keeps the player's test group and event tests in the save, and sets the level at which the game
 * ends for this player. Two start steps drive it: one draws a group and compares the server's
 * event tests with the saved ones, the other takes a limit from the server's rules and hands it to
 * the game settings. Both also run without a server: the group is then empty, and the limit saved
 * earlier still holds.
 */
#include "game/settings/ABGroups.h"

#include <algorithm>

#include "account/GameServer.h"
#include "analytics/AnalyticsController.h"
#include "analytics/DTOABGroup.h"
#include "core/util/Settings.h"
#include "engine/base/Random.h"
#include "game/GameSteps.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/settings/ABTestData.h"
#include "game/settings/ABTestEventData.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"

namespace game {

using analytics::AnalyticsController;
using analytics::IAbEventTestHandler;

std::string ABGroups::GetABTestGroupId() {
    return Saved<ABTestData>().groupId;
}

int ABGroups::GetABTestVariant() {
    return Saved<ABTestData>().variant;
}

void ABGroups::InitABTesting() {
    std::vector<std::string> groups;
    std::vector<std::string> events;
    if (account::GameServer::HasInstance()) {
        groups = account::GameServer::Instance().GetABTestGroupIds();
        events = account::GameServer::Instance().GetABTestEventIds();
    }
    // The group is picked again in each run of this step, not kept from the save. `variant` is
    // left as it was saved.
    ABTestData& own = Saved<ABTestData>();
    own.groupId = groups.empty() ? "" : engine::Random::Rules().Pick(groups);
    own.level = 0;
    EventsABTesting(events);
}

static bool IsAmong(const std::vector<std::string>& ids, const std::string& id) {
    return std::ranges::find(ids, id) != ids.end();
}

// The server decides in which tests the player is.
void ABGroups::EventsABTesting(const std::vector<std::string>& serverIds) {
    ABTestEventData& saved = Saved<ABTestEventData>();
    // The old single test has to be in the list before anything is compared. Otherwise a test the
    // server still names would be announced as new, and one it has dropped would not be ended.
    if (!saved.id.empty() && !IsAmong(saved.ids, saved.id)) {
        saved.ids.push_back(saved.id);
    }
    saved.id.clear();
    // With a and b saved and b and c from the server, a is ended, c is set, and b hears nothing.
    // An empty server list ends all saved tests.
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
    // Replaced last, because both loops above need the old list.
    saved.ids = serverIds;
}

void ABGroups::GetMaxLevelFromServer() {
    if (!core::Settings::Get<settings::GameSettings>().getMaxLevelFromServer ||
        !account::GameServer::HasInstance()) {
        return;
    }
    const int version = core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt();
    for (const auto& rule : account::GameServer::Instance().GetMaxLevelData()) {
        // A bound of 0 is open: bmin 0 with bmax 120 fits version 120 and everything below it.
        bool isForUs =
            (rule.bmin == 0 || version >= rule.bmin) && (rule.bmax == 0 || version <= rule.bmax);
        // A rule with a 0 for either kind of player is skipped, so no limit is overwritten with 0.
        // There is no break: of several rules that fit, the last one wins.
        if (isForUs && rule.dep != 0 && rule.ndep != 0) {
            Saved<ProgressData>().MaxDefaultLevel =
                IAPHistory::Saved().IsDepositor() ? rule.dep : rule.ndep;
        }
    }
}

// It may end earlier for this player than for others.
void ABGroups::InitMaxLevel() {
    GetMaxLevelFromServer();
    // 0 means that no limit has been saved, and the settings then keep their own last level.
    if (int last = Saved<ProgressData>().MaxDefaultLevel) {
        core::Settings::Get<settings::GameSettings>().SetMaxMatch3Level(core::Match3Type::Default,
                                                                        "", last);
    }
}

static const StartStep chooseTests(GameStart::ChooseTests,
                                   [](Start) { ABGroups::InitABTesting(); });
static const StartStep limitLevels(GameStart::LimitLevels, [](Start) { ABGroups::InitMaxLevel(); });

}  // namespace game
