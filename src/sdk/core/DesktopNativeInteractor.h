#pragma once

#include "sdk/core/EditorNativeInteractor.h"
#include "sdk/core/EventStore.h"

namespace sdk {

// The machine's side on a desktop. Events lie in korvane/events.txt beside the saves.
class DesktopNativeInteractor : public EditorNativeInteractor {
public:
    DesktopNativeInteractor();

    void InitSDK(std::int16_t appId, bool isAutoSessionManagementEnable,
                 const std::string& pluginVersion, const std::string& clientVersion,
                 const std::string& gpu) override;

    void StartSession() override;
    void FinishSession(bool isInterSessionTimerDisabled) override;
    void SetInterSessionTime(int seconds) override { interSessionTime = seconds; }

    void SaveEvent(const std::string& eventName, const std::string& eventData,
                   bool sendWithPreviousToken) override;
    void DeleteEvent(int order) override { events.Remove(order); }
    std::vector<std::string> GetNextEvents() override;

    void SetAbInfo(int newAb, int newGroup) override {
        ab = newAb;
        abGroup = newGroup;
    }
    int GetAb() const override { return ab; }
    int GetAbGroup() const override { return abGroup; }
    void SetOsPlatform(int newPlatform) override { platform = newPlatform; }
    int GetOsPlatform() const override { return platform; }

    std::string GetSessionId() const override { return sessionId; }
    std::string GetInstallUid() const override;
    std::string GetDeviceModel() const override;
    std::string GetDeviceCategory() const override { return "desktop"; }
    std::string GetOsVersion() const override;
    std::string GetSpaceTotal() const override;
    std::string GetSpaceFree() const override;
    int GetScreenWidth() const override;
    int GetScreenHeight() const override;
    std::string GetCpuModel() const override;
    std::string GetCpuMake() const override;
    std::string GetGpuType() const override { return gpu; }
    int GetDeviceRam() const override;
    bool IsWiFi() const override { return true; }  // else it would be a phone's mobile network
    std::string GetLocale() const override;
    std::string GetCountry() const override;

    void ValidatePurchase(const std::string& originJson, const std::string& signature) override;

private:
    engine::Json Describe(const std::string& eventName, engine::Json eventData,
                          const std::string& token) const;

    EventStore events;
    std::string gpu;
    int platform = 0;
    int ab = 0;
    int abGroup = 0;

    int interSessionTime = 30;
    std::string sessionId;          // empty between sessions
    std::string sessionToken;       // of who plays it: when it ends, somebody else may be signed in
    std::int64_t sessionStart = 0;  // seconds since 1970
};

}  // namespace sdk
