#pragma once

#include <functional>
#include <string>

#include "sdk/core/CoreInteractor.h"
#include "sdk/core/LevelAttemptInfo.h"
#include "sdk/core/ProductMovementInfo.h"
#include "sdk/core/Purchase.h"

namespace sdk {

// The maker's SDK, as the game knows it. It knows the player, whatever device they play on, and
// takes the news of what they do.
//
// What the machine says of itself is asked of Device().
struct CoreSDK {
    // `callback` hears whether there is an account; it may be null.
    static void Init(std::function<void(bool)> callback);
    static void Init(const std::string& applicationVersion, std::function<void(bool)> callback);
    static bool IsInitialized();  // there is an account to stand on
    static const std::string& ApplicationVersion();
    static void LogVersion();
    static void SetLogEnabled(bool isEnabled);

    // --- sessions, where they don't begin and end by themselves
    static bool IsAutoSessionManagementEnabled() {
        return CoreInteractor::IsAutoSessionManagementEnabled();
    }
    static void StartSession();
    static void FinishSession();

    // --- events
    static void SendEvent(const std::string& eventName, const CustomParams& customParams);
    static void SendEventWithPreviousToken(const std::string& eventName,
                                           const CustomParams& customParams);
    static void SendLevelAttemptEvent(const LevelAttemptInfo& info);
    static void SendProductMovementEvent(const ProductMovementInfo& info);
    static void SendPurchase(const Purchase& purchase);

    // --- the player
    static void SetGameUserId(const std::string& id) { Device().SetGameUserId(id); }
    static std::string GetGameUserId() { return Device().GetGameUserId(); }
    static void SetLanguage(const std::string& languageCode);
    static bool IsLanguageAvailable(const std::string& languageCode);  // for its own texts
    static std::string GetLanguage() { return Device().GetLanguage(); }
    static void SetAbInfo(int ab, int abGroup) { Device().SetAbInfo(ab, abGroup); }
    static std::string GetCurrentToken() { return Device().GetCurrentToken(); }
    static std::string GetReferrer() { return Device().GetReferrer(); }

    static INativeInteractor& Device() { return CoreInteractor::NativeInteractor(); }
    static std::string GetOsVersion() { return CoreInteractor::GetOsVersion(); }

    // --- purchases: `callback` hears the order's id and what to think of it
    static void ValidatePurchase(const std::string& storeReceipt,
                                 CoreInteractor::ValidateCallback callback);
    static void ValidatePurchaseAndroid(const std::string& receipt, const std::string& signature,
                                        CoreInteractor::ValidateCallback callback);
};

}  // namespace sdk
