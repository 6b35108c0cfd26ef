/*
 * Declares the state behind SettingsWindow, with one chain of callbacks for linking and one for
 * unlinking. Both chains share Start() and the two fields at the end, which hold what the running
 * operation is about.
 */
#pragma once

#include "sdk/screens/BaseWindowState.h"
#include "sdk/screens/SettingsWindow.h"

namespace sdk {

// Links services to the account, and takes them away again.
class SettingsWindowState : public WindowState<SettingsWindow> {
protected:
    const char* ViewName() const override { return ViewNames::SETTINGS; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::SettingsWindow;
    }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override { return true; }
    void OnBackButtonClick() override;

private:
    // Callers check first that no operation is running.
    void Start(const std::string& type, const std::string& id);

    void OnLinkService(std::string type);
    void OnToken(const SocialTokenResponse& token);
    void OnLinkFailed(const ServerResponse<UserServiceData>& answer);
    void OnLinkCompleted(const ServerResponse<UserServiceData>& answer);

    void OnUnlinkService(UserServiceData service);
    void OnUnlinkCompleted(const ServerResponse<engine::Json>& answer);

    // Not owned. It is null until the first Start() and keeps its value after an operation ends.
    ILoginServiceController* _service = nullptr;  // the one that is being linked or unlinked
    // Set just before an unlink request starts, and read when its answer comes.
    UserServiceData _unlinked;
};

}  // namespace sdk
