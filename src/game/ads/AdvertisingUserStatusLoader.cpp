#include "game/ads/AdvertisingUserStatusLoader.h"

#include "account/GameServer.h"
#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "engine/net/Http.h"
#include "game/ads/AdvertisementData.h"
#include "game/save/SavePart.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"

namespace game {

using engine::Json;

static std::string Question() {
    constexpr const char* APP_ID = "Velmora";
    constexpr int Phone = 1;
    return Json::Object({{"app_id", APP_ID},
                         {"user_id", account::GameServer::Instance().GetActualId()},
                         {"platform", Phone},
                         {"timestamp", core::DateTimeUtils::GetCurrentTime()},
                         {"language", engine::NameOf(core::Language::CurrentLanguage())}})
        .Write();
}

// Without a good answer all stays as it was.
static engine::Routine Ask(std::string address) {
    constexpr float RESPONSE_TIMEOUT = 5;
    engine::HttpCall call = engine::Http::Send({.method = "POST",
                                                .url = address + "/api/v1/advertise.init",
                                                .headers = {"Content-Type: application/json"},
                                                .body = Question(),
                                                .timeout = RESPONSE_TIMEOUT});
    co_await call;
    AdvertisementData& data = Saved<AdvertisementData>();
    if (call.Failure().empty()) {
        data.s = Json::Parse(call.Body()).value_or(Json())["inuse"].Bool(data.s);
    }
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Info("The videos' server thinks {0} of this player. Error: {1}",
                          data.s ? "much" : "little",
                          call.Failure().empty() ? "None" : call.Failure());
    }
}

void AdvertisingUserStatusLoader::Load() {
    const std::string& address = settings::DeploymentSettings::Get().adsServerLink;
    if (!address.empty()) {
        core::InvokeHelper::Invoke(Ask(address));
    }
}

}  // namespace game
