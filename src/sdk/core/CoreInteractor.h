#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/scene/Component.h"
#include "sdk/core/CustomParams.h"
#include "sdk/core/EventSender.h"
#include "sdk/core/INativeInteractor.h"
#include "sdk/core/SessionSaver.h"
#include "sdk/core/ValidatePurchaseStatus.h"
#include "sdk/requests/Promise.h"

namespace sdk {

// Between the SDK and the machine: everything goes through here to the native side, and its
// messages come in here. There is one, for as long as the game runs.
class CoreInteractor : public engine::Component {
    REFLECTED(engine::Component)
    using ValidateCallback =
        std::function<void(const std::string& orderId, ValidatePurchaseStatus)>;

    static CoreInteractor& GetInstance();

    // That of this machine, unless somebody has set another one.
    static INativeInteractor& NativeInteractor();
    static void SetNativeInteractor(std::unique_ptr<INativeInteractor> native);

    static void InitSDK(std::int16_t appId, bool isProduction, bool isAutoSessionManagementEnable,
                        const std::string& pluginVersion, const std::string& clientVersion);
    static void InitDone(std::function<void()> action);  // at once, when it is initialised
    static void SetLogEnabled(bool state);

    // --- sessions
    static bool IsAutoSessionManagementEnabled();
    static void StartSession();
    static void FinishSession(bool isInterSessionTimerDisabled);
    static void RestartSessionIfNecessary();

    // --- events
    // Whoever the event is about: the account of this moment, or the one before the operation that
    // is under way.
    static void SendEvent(const std::string& eventName, const CustomParams* customParams,
                          bool sendWithPreviousToken);
    static void SendAllEvents();
    static void AppOpen();

    // While the player changes the account nobody knows whose an event would be.
    static void SetEventsBlocked(bool state);
    static bool IsEventsBlocked() { return _isEventsBlockedState; }

    // --- the account
    static void SetCurrentToken(const std::string& token);
    static void SetPreviousToken(const std::string& token);
    static void ClearAccountData();

    static std::string GetOsVersion();  // "Linux/6.1.0"

    // --- purchases
    static void ValidatePurchase(const std::string& originJson, const std::string& signature,
                                 ValidateCallback callback);

    // --- messages of the native side
    void onInitFinished(std::string);
    void receivePurchaseValidationStatus(std::string orderAndStatus);

    void WhenPaused(bool paused) override;
    void WhenQuitting() override;

private:
    void InitEventSenders();

    static inline bool _isEventsBlockedState = false;
    static inline ValidateCallback _validatePurchaseCallback;

    Promise<> _initPromise;
    std::unique_ptr<EventSender> _eventSender;
    std::unique_ptr<EventSender> _globalEventSender;
    SessionSaver _sessionSaver;
};

}  // namespace sdk
