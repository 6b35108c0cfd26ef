#include "sdk/core/BackOfficeInitializer.h"

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/core/KorvaneSettings.h"
#include "settings/GeneralSettings.h"

namespace sdk {

// A build for the other store says so here.
static void SetStore(KorvaneSettings& settings) {
    engine::Log::Info("Google Store");
    settings.androidStore = AndroidStore::GooglePlay;
}

void BackOfficeInitializer::InitBackOffice() {
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    KorvaneSettings& settings = KorvaneSettings::Instance();
    settings.isProduction = build.IsProductionBuild();
    const bool isDebugMode = build.DebugMode();
    CoreSDK::SetLogEnabled(isDebugMode);
    engine::Log::Info("Bo logs: {0}", isDebugMode);
    SetStore(settings);
    CoreSDK::Init(nullptr);
}

}  // namespace sdk
