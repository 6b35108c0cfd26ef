/*
 * Drives the account screen: it subscribes to the window's events, then sorts the account's
 * applications into the two lists. Clicks lead to the settings screen, the sign-out screen, or
 * OpenApp, which looks the application up by its id. An account with its internalAccount has to be
 * there before the window opens, since both are dereferenced at once.
 */
#include "sdk/screens/MainWindowState.h"

#include <algorithm>

#include "sdk/core/KorvaneSettings.h"
#include "sdk/screens/SettingsWindowState.h"
#include "sdk/screens/SignOutWindowState.h"

namespace sdk {

void MainWindowState::OnWindowOpen() {
    UpdateEmail();
    Listen(_window->SettingsButtonClickEvent, &MainWindowState::OnSettingsButtonClick);
    Listen(_window->SignOutButtonClickEvent, &MainWindowState::OnSigOutButtonClick);
    Listen(_window->OpenAppButtonClickEvent, &MainWindowState::OnOpenAppButtonClick);
    Listen(_window->InstallButtonClickEvent, &MainWindowState::OnInstallButtonClick);
    _window->UpdateEmail(Service().GetAccount()->internalAccount->email);
    ShowApps();
}

// This game comes first, also when the server doesn't list it. Its card bears the player's name.
void MainWindowState::ShowApps() {
    const auto& apps = Service().GetAccount()->internalAccount->applications;
    const std::int16_t here = KorvaneSettings::Instance().applicationId;
    const auto found = std::ranges::find(apps, here, &UserApplicationData::id);
    // A copy, because the title is changed below and the account's own list must stay as it is.
    // With ids 3 and 5 in the list and 7 as this game, nothing is found and an empty record is
    // used.
    UserApplicationData current = found == apps.end() ? UserApplicationData() : *found;
    const std::string player = Controller().PlayerName();
    // Without a player name the card keeps the title from the list.
    current.title = player.empty() ? current.title : player;
    _window->AddToMyApps(current, ApplicationType::Current);
    for (const UserApplicationData& app : apps) {
        const auto type = Service().UserApps().IsAppInstalled(app) ? ApplicationType::Installed
                                                                   : ApplicationType::NotInstalled;
        // This game already has its card from above, so a second one is left out.
        if (app.id == here) {
            continue;
        }
        // What decides the list is whether the player is registered there, not whether it is
        // installed: that only sets the card's type.
        if (app.isRegistered) {
            _window->AddToMyApps(app, type);
        } else {
            _window->AddToOtherApps(app, type);
        }
    }
}

void MainWindowState::OnSettingsButtonClick() {
    GoTo<SettingsWindowState>();
    Analytics().OnWindowClickAction(GetAnalyticsWindowType(), "settings", "");
}

void MainWindowState::OnSigOutButtonClick() {
    GoTo<SignOutWindowState>();
    Analytics().OnWindowClickAction(GetAnalyticsWindowType(), "KRID_off", "");
}

void MainWindowState::OpenApp(std::int16_t id, const std::string& trigger) {
    const auto& apps = Service().GetAccount()->internalAccount->applications;
    const auto app = std::ranges::find(apps, id, &UserApplicationData::id);
    // An id that the account doesn't list, opens nothing and reports nothing.
    if (app != apps.end()) {
        Service().UserApps().OpenApp(*app);
        Analytics().OnWindowClickAction(GetAnalyticsWindowType(), trigger, app->title);
    }
}

}  // namespace sdk
