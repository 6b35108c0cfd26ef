#pragma once

#include "sdk/screens/AccountSelectionWindow.h"
#include "sdk/screens/BaseWindowState.h"

namespace sdk {

// Changes to somebody who was on this device before, without a code, or to a guest.
class AccountSelectionWindowState : public WindowState<AccountSelectionWindow> {
protected:
    const char* ViewName() const override { return ViewNames::CONNECTED_ACCOUNT; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::LoginWindow;
    }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override { return IsRegistered(); }
    void OnBackButtonClick() override;

private:
    void OnSelectAccount(std::string email);
    void OnSelectAccountCompleted(const ServerResponse<UserResponseData>& answer);
    void OnAccountSwitched();
    void OnRemoveAccount(std::string email);
    void OnConnectAccount();

    void OnPlayGuest();
    void OnLogOutCompleted(const ServerResponse<LogOutResponseData>& answer);
    void OnSignedOut();

    std::string _selectedEmail;
    std::string _recoveryEmail;  // of the account that is left, and what brings the player back
    std::string _recoveryToken;
};

}  // namespace sdk
