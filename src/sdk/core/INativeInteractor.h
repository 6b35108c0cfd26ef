#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace sdk {

// What the SDK asks of the machine: to keep events until they are sent, to count sessions, and to
// say what it is. Each platform has one; what it doesn't know is empty.
//
// After InitSDK it calls CoreInteractor::onInitFinished, after ValidatePurchase
// receivePurchaseValidationStatus.
class INativeInteractor {
public:
    virtual ~INativeInteractor() = default;

    virtual void InitSDK(std::int16_t appId, bool isAutoSessionManagementEnable,
                         const std::string& pluginVersion, const std::string& clientVersion,
                         const std::string& gpu) = 0;
    virtual void SetLogEnabled(bool) {}

    // A session that ends with the timer goes on when the player is back in time.
    virtual void StartSession() {}
    virtual void FinishSession(bool /*isInterSessionTimerDisabled*/) {}
    virtual void SetInterSessionTime(int /*seconds*/) {}

    // Events are kept under the token of that moment, in the JSON of EventData. Each has a
    // number, by which it is deleted once it has been sent.
    virtual void SaveEvent(const std::string& /*eventName*/, const std::string& /*eventData*/,
                           bool /*sendWithPreviousToken*/) {}
    virtual void DeleteEvent(int /*order*/) {}
    virtual std::vector<std::string> GetNextEvents() { return {}; }
    virtual void DeleteGlobalEvent(int /*order*/) {}
    virtual std::vector<std::string> GetNextGlobalEvents() { return {}; }

    virtual void SetCurrentToken(const std::string& token) = 0;
    virtual std::string GetCurrentToken() const = 0;
    virtual void SetPreviousToken(const std::string& token) = 0;
    virtual std::string GetPreviousToken() const = 0;

    virtual void SetGameUserId(const std::string& gameUserId) = 0;
    virtual std::string GetGameUserId() const = 0;
    virtual void SetLanguage(const std::string& lang) = 0;
    virtual std::string GetLanguage() const = 0;
    virtual void SetAbInfo(int /*ab*/, int /*abGroup*/) {}
    virtual int GetAb() const { return 0; }
    virtual int GetAbGroup() const { return 0; }

    virtual void SetOsPlatform(int /*platform*/) {}
    virtual int GetOsPlatform() const { return 0; }

    virtual int GetAppId() const = 0;
    virtual std::string GetPluginVersion() const = 0;
    virtual std::string GetClientVersion() const = 0;
    virtual std::string GetCoreNativeVersion() const { return ""; }
    virtual std::string GetBundleId() const { return ""; }
    virtual std::string GetSessionId() const { return ""; }
    virtual std::string GetInstallUid() const { return ""; }
    virtual std::string GetReferrer() const { return ""; }

    virtual std::string GetAdvertisingId() const { return ""; }
    virtual bool IsLimitAdTracking() const { return false; }

    virtual std::string GetDeviceId() const = 0;
    virtual std::string GetDeviceModel() const { return ""; }
    virtual std::string GetDeviceManufacturer() const { return ""; }
    virtual std::string GetDeviceCategory() const { return ""; }
    virtual std::string GetOsVersion() const { return ""; }
    virtual std::string GetOpenGlVersion() const { return ""; }
    virtual std::string GetBatteryLevel() const { return ""; }
    virtual std::string GetSpaceTotal() const { return ""; }
    virtual std::string GetSpaceFree() const { return ""; }
    virtual int GetScreenWidth() const { return 0; }
    virtual int GetScreenHeight() const { return 0; }
    virtual std::string GetScrennDpi() const { return ""; }
    virtual std::string GetCpuModel() const { return ""; }
    virtual std::string GetCpuMake() const { return ""; }
    virtual std::string GetGpuType() const { return ""; }
    virtual int GetDeviceRam() const { return 0; }
    virtual std::string GetNetwork() const { return ""; }
    virtual std::string GetCarrier() const { return ""; }
    virtual std::string GetOperator() const { return ""; }
    virtual std::string GetMacAddress() const { return ""; }
    virtual bool IsWiFi() const { return false; }
    virtual std::string GetLocale() const { return ""; }
    virtual std::string GetCountry() const { return ""; }

    virtual bool IsAppInstalled(const std::string& /*packageName*/) const { return false; }
    virtual void OpenInstalledApp(const std::string& /*packageName*/,
                                  const std::string& /*schema*/) {}

    virtual void ValidatePurchase(const std::string& /*originJson*/,
                                  const std::string& /*signature*/) {}
};

}  // namespace sdk
