/*
 * Fetches the remote values in a routine and holds them back until a start step applies them.
 * Fetch() fills `fetched` and raises a flag; Apply() lowers it, merges the members into `values`
 * and tells analytics the spend prediction.
 */
#include "game/settings/RemoteConfig.h"

#include "analytics/AnalyticsController.h"
#include "core/util/Settings.h"
#include "engine/net/Http.h"
#include "game/GameSteps.h"
#include "settings/GeneralSettings.h"

namespace game {

FIELDS(RemoteConfig)

engine::Routine RemoteConfig::Fetch() {
    std::string address = core::Settings::Get<settings::GeneralSettings>().remoteConfigUrl;
    // Without an address the flag stays down, and Apply() returns at once.
    if (address.empty()) {
        co_return;
    }
    engine::HttpCall call = engine::Http::Send({.url = address, .timeout = 60});
    co_await call;
    engine::Log::Info("Task is completed");
    if (call.Status() == 200) {
        // A body that can't be parsed becomes an empty Json.
        fetched = engine::Json::Parse(call.Body()).value_or(engine::Json());
    }
    // Raised after a failed call too: Apply() then still passes the current prediction on to
    // analytics.
    _isNewConfigFetched = true;
}

// What couldn't be fetched keeps its value.
void RemoteConfig::Apply() {
    if (!_isNewConfigFetched) {
        return;
    }
    _isNewConfigFetched = false;
    // Merged key by key, so a key missing from the answer keeps its earlier value or default.
    for (const auto& [key, value] : fetched.GetMembers()) {
        values.Set(key, value);
    }
    analytics::AnalyticsController::Call(&analytics::ISpendPredictionHandler::FetchSpendPrediction,
                                         GetBool(SPEND_PREDICTION));
    engine::Log::Info("Apply spend prediction value:{0}", GetBool(SPEND_PREDICTION));
}

// If the answer isn't there yet when this step runs, the values wait for its next run.
static const StartStep applyRemoteConfig(GameStart::ApplyRemoteConfig, [](Start) {
    if (RemoteConfig::HasInstance()) {
        RemoteConfig::Instance()->Apply();
    }
});

}  // namespace game
