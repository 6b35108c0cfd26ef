#include "sdk/core/CoreSDK.h"

#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "net/platform/AndroidUtils.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/EventNames.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/core/ServerUtils.h"
#include "sdk/kit/LocalizationManager.h"
#include "settings/GeneralSettings.h"

namespace sdk {

using engine::Format;
using engine::Json;
using engine::Log;

static std::string& VersionOfGame() {
    static std::string version;
    return version;
}

static const engine::BeginAnew versionOfGame([] { VersionOfGame().clear(); });

static std::string EngineVersion() {
    return core::Settings::Get<settings::GeneralSettings>().version;
}

// The game's server and statistics ask for these, too.
static const bool isPhoneKnown = [] {
    net::AndroidUtils::AdvertisingId = [] { return CoreSDK::Device().GetAdvertisingId(); };
    net::AndroidUtils::InstallReferrer = &CoreSDK::GetReferrer;
    return true;
}();

// --- the start

void CoreSDK::Init(std::function<void(bool)> callback) {
    Init(EngineVersion(), std::move(callback));
}

void CoreSDK::Init(const std::string& applicationVersion, std::function<void(bool)> callback) {
    VersionOfGame() = applicationVersion;
    LogVersion();
    const KorvaneSettings& settings = KorvaneSettings::Instance();
    Device().SetOsPlatform(static_cast<int>(settings.androidStore));
    Device().SetInterSessionTime(settings.interSessionTime);
    CoreInteractor::InitSDK(settings.applicationId, settings.isProduction,
                            settings.isAutoSessionManagementEnabled, CoreConstants::CORE_VERSION,
                            EngineVersion());
    CoreInteractor::InitDone([callback] { KorvaneId::Init(callback); });
}

bool CoreSDK::IsInitialized() {
    return KorvaneId::Service().IsInitialized();
}

const std::string& CoreSDK::ApplicationVersion() {
    return VersionOfGame();
}

void CoreSDK::LogVersion() {
    if (KorvaneDebug::IsDebugLogAllowed()) {
        KorvaneDebug::LogDebug(CoreConstants::LOG_TYPE_CORE,
                               "versions: " + ServerUtils::GetDefaultUserAgentString());
    }
}

void CoreSDK::SetLogEnabled(bool isEnabled) {
    KorvaneDefaultLogger::SetEnabled(isEnabled);
    CoreInteractor::SetLogEnabled(isEnabled);
}

// --- sessions

static bool MayManageSessions(const char* what) {
    KorvaneDebug::LogDebug(CoreConstants::LOG_TYPE_CORE, what);
    if (CoreSDK::IsAutoSessionManagementEnabled()) {
        KorvaneDebug::LogError(CoreConstants::LOG_TYPE_CORE,
                               "ERROR - You have no possibility to manage session in auto mode");
        return false;
    }
    return true;
}

void CoreSDK::StartSession() {
    if (MayManageSessions("StartSession")) {
        CoreInteractor::StartSession();
    }
}

void CoreSDK::FinishSession() {
    if (MayManageSessions("FinishSession")) {
        CoreInteractor::FinishSession(true);
    }
}

// --- events

static bool IsBlocked(const std::string& eventName, const CustomParams& params) {
    if (CoreInteractor::IsEventsBlocked()) {
        KorvaneDebug::LogError(
            CoreConstants::LOG_TYPE_CORE,
            Format("ERROR - events blocked if KRID window has been opened. Cannot "
                   "save and send event : eventName = {0} : eventData = {1}",
                   eventName, params.ToJson()));
    }
    return CoreInteractor::IsEventsBlocked();
}

// What the game makes up itself: the SDK's own names are taken.
static void SendCustomEvent(const std::string& eventName, const CustomParams& params,
                            bool sendWithPreviousToken) {
    if (IsBlocked(eventName, params)) {
        return;
    }
    if (EventNames::IsForbiddenEventName(eventName)) {
        KorvaneDebug::LogError(
            CoreConstants::LOG_TYPE_CORE,
            Format("ERROR - event name has not been permitted for custom event. Cannot save and "
                   "send event{0} : eventName = {1} : eventData = {2}",
                   sendWithPreviousToken ? " with previous token" : "", eventName,
                   params.ToJson()));
        return;
    }
    CoreInteractor::SendEvent(eventName, &params, sendWithPreviousToken);
}

static void SendRecord(const char* eventName, const CustomParams& params) {
    if (!IsBlocked(eventName, params)) {
        CoreInteractor::SendEvent(eventName, &params, false);
    }
}

void CoreSDK::SendEvent(const std::string& eventName, const CustomParams& customParams) {
    SendCustomEvent(eventName, customParams, false);
}

void CoreSDK::SendEventWithPreviousToken(const std::string& eventName,
                                         const CustomParams& customParams) {
    SendCustomEvent(eventName, customParams, true);
}

void CoreSDK::SendLevelAttemptEvent(const LevelAttemptInfo& info) {
    SendRecord(EventNames::LEVEL_ATTEMPT, info.toCustomParams());
}

void CoreSDK::SendProductMovementEvent(const ProductMovementInfo& info) {
    SendRecord(EventNames::PRODUCT_MOVEMENT, info.toCustomParams());
}

void CoreSDK::SendPurchase(const Purchase& purchase) {
    SendRecord(EventNames::PURCHASE, purchase.toCustomParams());
}

// --- the player

void CoreSDK::SetLanguage(const std::string& languageCode) {
    Device().SetLanguage(languageCode);
    LocalizationManager::Instance().UpdateLanguage(languageCode);
}

bool CoreSDK::IsLanguageAvailable(const std::string& languageCode) {
    return LocalizationManager::Instance().IsLanguageAvailable(languageCode);
}

// --- purchases

void CoreSDK::ValidatePurchase(const std::string& storeReceipt,
                               CoreInteractor::ValidateCallback callback) {
    const Json receipt = Json::Parse(storeReceipt).value_or(Json());
    const Json payload = Json::Parse(receipt["Payload"].Text()).value_or(Json());
    ValidatePurchaseAndroid(payload["json"].Text(), payload["signature"].Text(),
                            std::move(callback));
}

void CoreSDK::ValidatePurchaseAndroid(const std::string& receipt, const std::string& signature,
                                      CoreInteractor::ValidateCallback callback) {
    if (!callback) {
        Log::Error("[CoreSDK][ValidatePurchaseAndroid] Error: Callback is null!");
        return;
    }
    const Json order = Json::Parse(receipt).value_or(Json());
    const std::string orderId = order["orderId"].Text();
    const char* fault = !order.Has("orderId") ? "Can't parse receipt!"
                        : signature.empty()   ? "signature is null!"
                        : orderId.empty()     ? "Receipt doesn't contain orderId!"
                                              : nullptr;
    if (fault) {
        Log::Error("[CoreSDK][ValidatePurchaseAndroid] Error: {0}", fault);
        callback(orderId, ValidatePurchaseStatus::NotValid);
        return;
    }
    CoreInteractor::ValidatePurchase(receipt, signature, std::move(callback));
}

}  // namespace sdk
