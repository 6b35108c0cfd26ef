/*
 * Starts the SDK and, once that has worked, sets up what depends on it: the tracked user, the
 * language and the FAQ. Both forms of InitKorvaneId run through the same path, and the caller is
 * told last.
 */
#include "sdk/account/KorvaneIdInitializer.h"

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "net/platform/AppUtils.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/support/Support.h"
#include "settings/GeneralSettings.h"

namespace sdk {

using engine::Log;

static bool IsDebugMode() {
    return core::Settings::Get<settings::GeneralSettings>().DebugMode();
}

void KorvaneIdInitializer::LogAccount() {
    if (const AccountPtr account = KorvaneId::CurrentAccount(); account && IsDebugMode()) {
        Log::Info("[KORVANE ID] Account id: {0}, internal id: {1}, guest: {2}", account->Id(),
                  account->InternalUserId(), !account->IsRegistered());
    }
}

void KorvaneIdInitializer::TellLanguage() {
    const std::string language = net::AppUtils::GetLanguageCode();
    CoreSDK::SetLanguage(CoreSDK::IsLanguageAvailable(language) ? language : "en");
}

void KorvaneIdInitializer::InitKorvaneId(std::function<void()> callback) {
    // The lambda takes a bool so that the other overload is chosen; without that parameter this
    // one would call itself for ever.
    InitKorvaneId([callback = std::move(callback)](bool) { callback(); });
}

void KorvaneIdInitializer::InitKorvaneId(std::function<void(bool)> callback) {
    CoreSDK::Init([callback = std::move(callback)](bool isThere) {
        if (IsDebugMode()) {
            Log::Info(isThere ? "[KORVANE ID] Initialized" : "[KORVANE ID] Initialization failed.");
        }
        if (isThere) {
            LogAccount();
            KorvaneIdTracker::UpdateUserId(KorvaneId::CurrentAccount());
            TellLanguage();
            Support::InitFaq();
        }
        // Reached after a failure too, so the caller hears of either outcome. After a success the
        // setup calls above have already been made.
        callback(isThere);
    });
}

}  // namespace sdk
