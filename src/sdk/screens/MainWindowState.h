/*
 * Declares the screen state behind MainWindow. Both card buttons end in OpenApp.
 */
#pragma once

#include "sdk/screens/BaseWindowState.h"
#include "sdk/screens/MainWindow.h"

namespace sdk {

// Whoever has signed in is at home here.
class MainWindowState : public WindowState<MainWindow> {
protected:
    const char* ViewName() const override { return ViewNames::MAIN_WINDOW; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::ProfileWindow;
    }
    void OnWindowOpen() override;

private:
    void ShowApps();
    void OnSettingsButtonClick();
    void OnSigOutButtonClick();
    // Play and install take the same path: UserApps() gets the same call for both, and only the
    // word sent to analytics differs.
    void OnOpenAppButtonClick(std::int16_t id) { OpenApp(id, "play"); }
    void OnInstallButtonClick(std::int16_t id) { OpenApp(id, "install"); }
    void OpenApp(std::int16_t id, const std::string& trigger);
};

}  // namespace sdk
