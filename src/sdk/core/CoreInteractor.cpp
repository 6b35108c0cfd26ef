#include "sdk/core/CoreInteractor.h"

#include <algorithm>

#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/draw/GraphicsCard.h"
#include "engine/scene/World.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/DesktopNativeInteractor.h"
#include "sdk/core/EventNames.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/core/KorvaneSettings.h"

namespace sdk {

using engine::Format;

FIELDS(CoreInteractor)
METHODS(CoreInteractor, onInitFinished, receivePurchaseValidationStatus)

static void SayCore(const std::string& text) {
    KorvaneDebug::LogDebug(CoreConstants::LOG_TYPE_CORE, text);
}

static engine::Ref<CoreInteractor>& TheInteractor() {
    static engine::Ref<CoreInteractor> instance;
    return instance;
}

static std::unique_ptr<INativeInteractor>& TheNative() {
    static std::unique_ptr<INativeInteractor> native;
    return native;
}

static const engine::BeginAnew nativeSide([] {
    TheNative() = nullptr;
    CoreInteractor::SetEventsBlocked(false);
});

CoreInteractor& CoreInteractor::GetInstance() {
    if (!TheInteractor()) {
        engine::World& world = engine::World::Current();
        engine::SceneObject& object = world.Create("CoreInteractor");
        world.KeepAcrossScenes(object);
        TheInteractor() = &object.Add<CoreInteractor>();
    }
    return *TheInteractor();
}

INativeInteractor& CoreInteractor::NativeInteractor() {
    if (!TheNative()) {
        TheNative() = std::make_unique<DesktopNativeInteractor>();
    }
    return *TheNative();
}

void CoreInteractor::SetNativeInteractor(std::unique_ptr<INativeInteractor> native) {
    TheNative() = std::move(native);
}

// --- the start

void CoreInteractor::InitSDK(std::int16_t appId, bool isProduction,
                             bool isAutoSessionManagementEnable, const std::string& pluginVersion,
                             const std::string& clientVersion) {
    SayCore("InitSDK");
    if (!isProduction) {
        SetLogEnabled(true);
    }
    GetInstance().InitEventSenders();
    NativeInteractor().InitSDK(appId, isAutoSessionManagementEnable, pluginVersion, clientVersion,
                               engine::GraphicsCard::name);
}

void CoreInteractor::InitDone(std::function<void()> action) {
    GetInstance()._initPromise.Done(std::move(action));
}

void CoreInteractor::onInitFinished(std::string) {
    SayCore("onInitFinished");
    _initPromise.Resolve();
}

void CoreInteractor::InitEventSenders() {
    if (_eventSender) {
        return;
    }
    const KorvaneSettings& settings = KorvaneSettings::Instance();
    const BanTimer timer(settings.initialEventTimerOffset, settings.maxEventTimerOffset);
    const std::string test = settings.isProduction ? "" : "test/";
    _eventSender = std::make_unique<EventSender>(
        settings.analyticsServerUrl + test, timer,
        [] { return NativeInteractor().GetNextEvents(); },
        [this](const EventData& event, bool accepted) {
            NativeInteractor().DeleteEvent(event.order);
            if (accepted) {
                _sessionSaver.OnEventDeleted(event);
            }
        });
    _globalEventSender = std::make_unique<EventSender>(
        settings.analyticsServerUrl + "global/" + test, timer,
        [] { return NativeInteractor().GetNextGlobalEvents(); },
        [](const EventData& event, bool) { NativeInteractor().DeleteGlobalEvent(event.order); });
}

void CoreInteractor::SetLogEnabled(bool state) {
    engine::Log::Info("setLogEnabled = {0}", state);
    NativeInteractor().SetLogEnabled(state || !KorvaneSettings::Instance().isProduction);
}

// --- sessions

bool CoreInteractor::IsAutoSessionManagementEnabled() {
    return KorvaneSettings::Instance().isAutoSessionManagementEnabled;
}

void CoreInteractor::StartSession() {
    SayCore("[CoreInteractor] StartSession");
    NativeInteractor().StartSession();
    SendAllEvents();
}

void CoreInteractor::FinishSession(bool isInterSessionTimerDisabled) {
    SayCore("[CoreInteractor] FinishSession");
    NativeInteractor().FinishSession(isInterSessionTimerDisabled);
    SendAllEvents();
}

void CoreInteractor::RestartSessionIfNecessary() {
    SayCore("RestartSessionIfNecessary");
    if (IsAutoSessionManagementEnabled()) {
        FinishSession(true);
        StartSession();
    }
}

void CoreInteractor::WhenPaused(bool paused) {
    SayCore(Format("OnApplicationPause = {0}", paused));
    if (!IsAutoSessionManagementEnabled() || IsEventsBlocked()) {
        return;
    }
    if (paused) {
        NativeInteractor().FinishSession(false);
    } else {
        NativeInteractor().StartSession();
    }
}

void CoreInteractor::WhenQuitting() {
    NativeInteractor().FinishSession(false);
}

// --- events

void CoreInteractor::SendEvent(const std::string& eventName, const CustomParams* customParams,
                               bool sendWithPreviousToken) {
    const std::string data = customParams ? customParams->ToJson() : "";
    const std::string which = sendWithPreviousToken ? " with previous token" : "";
    auto refuse = [&](const std::string& why) {
        KorvaneDebug::LogError(
            CoreConstants::LOG_TYPE_CORE,
            Format("ERROR - {0}. Cannot save and send event{1} : eventName = {2} : eventData = {3}",
                   why, which, eventName, data));
    };
    if (customParams && customParams->HasForbiddenParameters()) {
        return refuse("forbidden parameter's name");
    }
    const INativeInteractor& native = NativeInteractor();
    if ((sendWithPreviousToken ? native.GetPreviousToken() : native.GetCurrentToken()).empty()) {
        return refuse(sendWithPreviousToken ? "there is no previous token" : "there is no token");
    }
    if (eventName.empty()) {
        return refuse("there is no event name");
    }
    SayCore(Format("Send Event{0} : eventName = {1} : eventData = {2}", which, eventName, data));
    NativeInteractor().SaveEvent(eventName, data, sendWithPreviousToken);
    SendAllEvents();
}

// Nothing is sent before the start.
void CoreInteractor::SendAllEvents() {
    CoreInteractor& interactor = GetInstance();
    if (interactor._eventSender) {
        interactor._eventSender->SendAllEvents();
        interactor._globalEventSender->SendAllEvents();
    }
}

void CoreInteractor::AppOpen() {
    SayCore("APP OPEN");
    const CustomParams nothing;
    SendEvent(EventNames::APP_OPEN, &nothing, false);
}

void CoreInteractor::SetEventsBlocked(bool state) {
    _isEventsBlockedState = state;
}

// --- the account

void CoreInteractor::SetCurrentToken(const std::string& token) {
    SayCore("SetCurrentToken");
    NativeInteractor().SetCurrentToken(token);
}

void CoreInteractor::SetPreviousToken(const std::string& token) {
    SayCore("SetPreviousToken");
    NativeInteractor().SetPreviousToken(token);
}

void CoreInteractor::ClearAccountData() {
    SayCore("ClearAccountData");
    NativeInteractor().SetGameUserId("");
    NativeInteractor().SetAbInfo(0, 0);
}

std::string CoreInteractor::GetOsVersion() {
    std::string version = NativeInteractor().GetOsVersion();
    std::ranges::replace(version, ' ', '/');
    return version;
}

// --- purchases

void CoreInteractor::ValidatePurchase(const std::string& originJson, const std::string& signature,
                                      ValidateCallback callback) {
    _validatePurchaseCallback = std::move(callback);
    NativeInteractor().ValidatePurchase(originJson, signature);
}

void CoreInteractor::receivePurchaseValidationStatus(std::string orderAndStatus) {
    const std::vector<std::string> parts = engine::Split(orderAndStatus, '\n');
    if (parts.size() == 2 && _validatePurchaseCallback) {
        const int status = engine::ParseNumber<int>(parts[1]).value_or(0);
        _validatePurchaseCallback(parts[0], static_cast<ValidatePurchaseStatus>(status));
    }
}

}  // namespace sdk
