/*
 * Takes a snapshot of the player's stock when something happens, keeps the events of a session in
 * a list, and turns them into JSON and back. The pack's AddEvent asks Now for an event and appends
 * it. ToJson and ToUpload of the pack both write the whole list through the event's own ToJson,
 * whose reverse is Read. The status of an event lives in memory alone: it isn't written, and here
 * it decides only what RemoveSentEvents drops.
 */
#include "statistics/spare/GameServerOfflineEvent.h"

#include <algorithm>
#include <array>
#include <stdexcept>
#include <utility>

#include "analytics/AnalyticsConstants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/save/ProgressData.h"
#include "settings/GeneralSettings.h"

namespace statistics {

using analytics::AnalyticsConstants;
using core::BoosterType;
using engine::Json;
using Status = GameServerOfflineEventStatus;
using Type = GameServerOfflineEventType;

// In the order of the types.
constexpr std::array Names = {AnalyticsConstants::GS_OFFLINE_EVENT_CONNECT,
                              AnalyticsConstants::GS_OFFLINE_EVENT_SET_LEVEL,
                              AnalyticsConstants::GS_OFFLINE_EVENT_DISCONNECT,
                              AnalyticsConstants::GS_OFFLINE_EVENT_SEND_TRANSACTION,
                              AnalyticsConstants::GS_OFFLINE_EVENT_TRANSACTION_RESULT,
                              AnalyticsConstants::GS_OFFLINE_EVENT_PROGRESS_START,
                              AnalyticsConstants::GS_OFFLINE_EVENT_PROGRESS_FINISH,
                              AnalyticsConstants::GS_OFFLINE_EVENT_PRODUCT_MOVEMENTS,
                              AnalyticsConstants::GS_OFFLINE_EVENT_USER_PROFILE,
                              AnalyticsConstants::GS_OFFLINE_EVENT_LOGIN};

// The place of a name in Names is the number of its type: the second name, at index 1, gives
// SetLevel. A type added to the enum needs its name at the same place in the array.
static Type TypeNamed(const std::string& name) {
    const auto found = std::ranges::find(Names, name);
    if (found == Names.end()) {
        throw std::invalid_argument("Not supported event type " + name);
    }
    return static_cast<Type>(found - Names.begin());
}

GameServerOfflineEvent GameServerOfflineEvent::Now(Type type, bool online, std::int64_t customTime,
                                                   Json rest) {
    GameServerOfflineEvent event;
    // Without a loaded game the arguments go unused: the caller gets a default event, of type
    // Connect with time 0 and an empty `rest`, and AddEvent appends that one too.
    if (!game::GameController::IsProgressLoaded()) {
        return event;
    }
    game::ProgressData& progress = game::GameController::GetProgress();
    const game::Boosters& boosters = *game::Boosters::Instance();
    event.eventType = type;
    // `secondary_level` isn't filled here and stays 0.
    event.level = game::LevelLines::Instance()->GetMatch3Level();
    event.coins = progress.Coins();
    event.keys = progress.Stars();
    event.materials = progress.Materials();
    event.lives = game::Lives::Instance()->GetHearts();
    event.booster_hammer = boosters.GetBoosterCount(BoosterType::Hammer);
    event.booster_two_bombs = boosters.GetBoosterCount(BoosterType::TwoBombs);
    event.booster_lightning = boosters.GetBoosterCount(BoosterType::Lightning);
    event.booster_dynamite_and_lightning =
        boosters.GetBoosterCount(BoosterType::DynamiteAndLightning);
    event.time = customTime != 0 ? customTime : core::DateTimeUtils::GetCurrentTimeInMs();
    event.online = online;
    event.rest = std::move(rest);
    return event;
}

Json GameServerOfflineEvent::ToJson() const {
    // `at` throws std::out_of_range for a number that has no name, where [] would read past the
    // array. Read looks up these same keys, so a key renamed here must be renamed there.
    return Json::Object({{"type", Names.at(static_cast<std::size_t>(eventType))},
                         {"level", level},
                         {"secondary_level", secondary_level},
                         {"coins", coins},
                         {"keys", keys},
                         {"materials", materials},
                         {"booster_hammer", booster_hammer},
                         {"booster_two_bombs", booster_two_bombs},
                         {"booster_lightning", booster_lightning},
                         {"booster_dynamite_and_lightning", booster_dynamite_and_lightning},
                         {"lives", lives},
                         {"time", time},
                         {"online", online},
                         {"rest", rest}});
}

GameServerOfflineEvent GameServerOfflineEvent::Read(const Json& event) {
    // Counts are cut to int, but the time isn't: milliseconds since 1970 don't fit into 32 bits.
    // `Status` isn't named below, so an event read back is Waiting even if it was Sent when
    // written.
    const auto whole = [&event](const char* name) { return static_cast<int>(event[name].Whole()); };
    return {.eventType = TypeNamed(event["type"].Text()),
            .level = whole("level"),
            .secondary_level = whole("secondary_level"),
            .coins = whole("coins"),
            .keys = whole("keys"),
            .materials = whole("materials"),
            .booster_hammer = whole("booster_hammer"),
            .booster_two_bombs = whole("booster_two_bombs"),
            .booster_lightning = whole("booster_lightning"),
            .booster_dynamite_and_lightning = whole("booster_dynamite_and_lightning"),
            .lives = whole("lives"),
            .time = event["time"].Whole(),
            .online = event["online"].Bool(),
            .rest = event["rest"]};
}

// --- a session's events

void GameServerOfflineEventsPack::AddEvent(Type type, bool online, std::int64_t customTime,
                                           Json rest) {
    List.push_back(GameServerOfflineEvent::Now(type, online, customTime, std::move(rest)));
}

void GameServerOfflineEventsPack::ResetSentEvents() {
    // Each event is set back, whatever its status, so a RemoveSentEvents right after this finds
    // nothing to drop.
    for (GameServerOfflineEvent& event : List) {
        event.Status = Status::Waiting;
    }
}

void GameServerOfflineEventsPack::RemoveSentEvents() {
    std::erase_if(List, [](const auto& event) { return event.Status == Status::Sent; });
}

// Both methods below call this first, so they refuse the same types in the same way.
static void DemandSession(net::GameServerAuthType type) {
    if (type != net::GameServerAuthType::Session) {
        throw std::invalid_argument("Auth not implemented");
    }
}

bool GameServerOfflineEventsPack::IsAuthorized(net::GameServerAuthType type) const {
    DemandSession(type);
    // The id "UNAUTH" counts as no session, just like an empty one.
    return !SessionId.empty() && SessionId != "UNAUTH";
}

std::string GameServerOfflineEventsPack::GetAuthorizationString(
    net::GameServerAuthType type) const {
    DemandSession(type);
    // The id isn't looked at here: an empty one gives just "Session ". IsAuthorized is what tells
    // whether there is a session.
    return "Session " + SessionId;
}

static Json Write(const std::vector<GameServerOfflineEvent>& events) {
    Json list = Json::List();
    for (const GameServerOfflineEvent& event : events) {
        list.Add(event.ToJson());
    }
    return list;
}

Json GameServerOfflineEventsPack::ToJson() const {
    return Json::Object({{"sid", SessionId}, {"list", Write(List)}});
}

Json GameServerOfflineEventsPack::ToUpload() const {
    constexpr int Version = 3;
    // Unlike ToJson, this leaves out the session id. The time is that of the writing, from the
    // same clock that Now uses for events without a time of their own.
    return Json::Object(
        {{"actions", Write(List)},
         {"time", core::DateTimeUtils::GetCurrentTimeInMs()},
         {"version", Version},
         {"build_version", core::Settings::Get<settings::GeneralSettings>().GetBuildNumber()}});
}

}  // namespace statistics
