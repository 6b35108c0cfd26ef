/*
 * Puts tracker records into the storage and tells the sender where each pack goes. The constructor
 * hands the sender four functions: two choose an address for a pack, two take the answers. The
 * folder of a pack names its kind, and the kind decides the end of the address.
 */
#include "statistics/tracker/OstrelTrackerAnalytics.h"

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "settings/GeneralSettings.h"
#include "statistics/tracker/OstrelTrackerSettings.h"

namespace statistics {

FIELDS(OstrelTrackerSettings, UpdateTime, host, testHost, logHost, events)

using Pack = BackofficeSender::Pack;
using Status = BackofficeSender::Status;

// "event_deposit/12_24_2026_18_05_59_1234.json" is for ".../user/bulk/deposit".
static std::string LastWordFor(const Pack& pack) {
    // The folder is the kind, the file name plays no part. A folder of no known kind gives an
    // empty word, and AddressOf then leaves the url empty.
    const std::string kind = pack.parent_path().filename();
    return kind == TrackerDepositEventParams.name  ? "deposit"
           : kind == TrackerSignInEventParams.name ? "session"
           : kind == TrackerUpdateEventParams.name ? "event"
                                                   : "";
}

static engine::HttpRequest AddressOf(const Pack& pack, const std::string& service) {
    const std::string word = LastWordFor(pack);
    return {
        .url = word.empty() ? "" : service + "/bulk/" + word,
        .headers = {"Accept: application/json, text/plain, */*", "Content-type: application/json"}};
}

static bool IsProduction() {
    return core::Settings::Get<settings::GeneralSettings>().IsProductionBuild();
}

OstrelTrackerAnalytics::OstrelTrackerAnalytics() {
    // The settings are read anew for each pack, not once in the constructor.
    sender.To = [](const Pack& pack) {
        const auto& settings = core::Settings::Get<OstrelTrackerSettings>();
        return AddressOf(pack, IsProduction() ? settings.host + "/tracker/api/user"
                                              : settings.testHost + "/api/user");
    };
    sender.WhenAnswered = [](Status status, const std::string& answer) {
        if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
            engine::Log::Info("TRACKER RESPONCE:  {0} Status: {1}", answer, status);
        }
    };
    // `this` is captured so that LogEnabled is looked at for each pack: it may change after
    // construction. The object must therefore stay where it was built.
    sender.ToReader = [this](const Pack& pack) {
        const auto& settings = core::Settings::Get<OstrelTrackerSettings>();
        return LogEnabled && !IsProduction()
                   ? AddressOf(pack, settings.logHost + "/api/testtracker")
                   : engine::HttpRequest();
    };
    sender.WhenRead = [](Status status, const std::string& answer) {
        engine::Log::Info("TRACKER RESPONCE: {0} Status: {1}", answer, status);
    };
}

void OstrelTrackerAnalytics::AddEvent(const RecordKind& kind, Record record) {
    if (LogEnabled) {
        // The copy for testers comes first, because the line that stores the record moves its JSON
        // away.
        storage.SaveLog(record.json);
    }
    storage.AddRecord(kind.name, std::move(record.json));
}

}  // namespace statistics
