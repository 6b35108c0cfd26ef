/*
 * Posts analytics events as JSON and keeps them in the preferences while there is no login. Login
 * brings the user id and token that Request adds to other calls, and then CheckEventsInCache sends
 * what TrackEvent had put aside. The cache is a counter with numbered entries, whose format the
 * writing and the reading method must share.
 */
#include "statistics/spare/AnalyticsWeb.h"

#include "core/localization/Language.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"

namespace statistics {

namespace Preferences = engine::Preferences;
using engine::Json;

FIELDS(AnalyticsWeb)

static constexpr const char* EVENTS_CACHE_KEY = "AnalyticsCache";
// Holds the number of entries, which is also the number of the next one: with 3, they are
// AnalyticsCache0 to AnalyticsCache2, and AnalyticsCache3 follows.
static constexpr const char* LAST_EVENT_IN_CACHE_KEY = "EventsInCache";
static constexpr const char* CreateAccount = "CreateAccount";
static engine::Ref<AnalyticsWeb> instance;

AnalyticsWeb& AnalyticsWeb::Init(AnalyticsEnums::SNTypeEnum snType,
                                 AnalyticsEnums::ClientType clientType, int clientVersion,
                                 int gameId) {
    // The arguments count only when an instance is made; while one exists, a call with other
    // values changes nothing.
    if (!instance) {
        instance = static_cast<AnalyticsWeb*>(&core::MakeForAllScenes(StaticType()));
        instance->_snType = snType;
        instance->_clientType = clientType;
        instance->_clientVersion = clientVersion;
        instance->_gameId = gameId;
    }
    return *instance;
}

engine::Routine AnalyticsWeb::Request(std::string path, Json body, Answer callBack) {
    // The call that creates the account goes without id and token, since its answer is what brings
    // them.
    if (path != CreateAccount) {
        body.Set("access_token", _internalToken);
        body.Set("userId", _userId);
    }
    engine::HttpCall call =
        engine::Http::Send({.method = "POST",
                            .url = URL + path + "?game_id=" + std::to_string(_gameId),
                            .headers = {"Content-Type: application/json"},
                            .body = body.Write()});
    co_await call;
    // Status 0 means that no answer came. The callback gets the body and an empty error, or after
    // a failure an empty body and an error that ends in the status, such as " 404".
    const bool isError = call.Status() == 0 || call.Status() >= 400;
    if (callBack) {
        callBack(isError ? "" : call.Body(),
                 isError ? call.Error() + " " + std::to_string(call.Status()) : "");
    }
}

// --- the account

void AnalyticsWeb::Login(const std::string& userUid, std::function<void(bool)> callBack) {
    const Json body = Json::Object({{"snType", static_cast<int>(_snType)},
                                    {"clientType", static_cast<int>(_clientType)},
                                    {"langCode", engine::NameOf(core::Language::CurrentLanguage())},
                                    {"clientVersion", "1.0"},
                                    {"snUserId", userUid}});
    Request(CreateAccount, body, [this, callBack](const std::string& response, const std::string&) {
        OnLogin(response, callBack);
    }).Start();
}

void AnalyticsWeb::OnLogin(const std::string& response, const std::function<void(bool)>& callBack) {
    // A failed request arrives here as an empty text, and text that isn't JSON becomes a default
    // Json, so both go through the same test of "success".
    const Json answer = Json::Parse(response).value_or(Json());
    const bool isIn = answer["success"].Bool();
    // Whoever is called here can't count on the new id and token yet; they are stored below.
    if (callBack) {
        callBack(isIn);
    }
    if (isIn) {
        const Json& token = answer["response"]["token"];
        _userId = token["user_id"].Whole();
        _internalToken = token["access_token"].Text();
        // Must follow both assignments, as Request puts the id and token into each cached event.
        CheckEventsInCache();
    }
}

// --- events

void AnalyticsWeb::TrackEvent(const std::string& eventName, const Json& eventParams) {
    if (IsLogin()) {
        Request(eventName, eventParams, nullptr).Start();
    } else {
        CacheEventToLocalStorage(eventName, eventParams);
    }
}

void AnalyticsWeb::CacheEventToLocalStorage(const std::string& eventName, const Json& eventParams) {
    // Members become a list of pairs: an event "win" with {"level":3} is stored as
    // {"event":"win","data":[{"name":"level","value":3}]}.
    Json data = Json::List();
    for (const auto& [name, value] : eventParams.GetMembers()) {
        data.Add(Json::Object({{"name", name}, {"value", value}}));
    }
    const int count = Preferences::GetWhole(LAST_EVENT_IN_CACHE_KEY);
    Preferences::SetText(EVENTS_CACHE_KEY + std::to_string(count),
                         Json::Object({{"event", eventName}, {"data", data}}).Write());
    // Raised after the entry is written; if the game ends in between, the next event takes the
    // same number again.
    Preferences::SetWhole(LAST_EVENT_IN_CACHE_KEY, count + 1);
}

void AnalyticsWeb::CheckEventsInCache() {
    const int count = Preferences::GetWhole(LAST_EVENT_IN_CACHE_KEY);
    for (int i = 0; i < count; ++i) {
        const std::string key = EVENTS_CACHE_KEY + std::to_string(i);
        const Json event = Json::Parse(Preferences::GetText(key)).value_or(Json());
        // Turns the list of pairs back into the object that TrackEvent was given.
        Json parameters = Json::Object();
        for (const Json& parameter : event["data"].GetItems()) {
            parameters.Set(parameter["name"].Text(), parameter["value"]);
        }
        Request(event["event"].Text(), parameters, nullptr).Start();
        // Request takes its path and body by value, so the entry isn't needed while the call is
        // under way.
        Preferences::Delete(key);
    }
    // Numbering begins again at 0, where the entries have just been deleted.
    Preferences::SetWhole(LAST_EVENT_IN_CACHE_KEY, 0);
}

}  // namespace statistics
