/*
 * Offers the sign-in with its coin reward, then starts the login or turns it down. If it was
 * opened through OpenWindowWithShowButton(), CloseWindow() also raises OnCallFbReminder.
 */
#include "account/friends/UIFacebookloginPopUp.h"

#include <utility>

#include "account/FacebookActions.h"
#include "analytics/DTOSocialConnect.h"
#include "core/util/Settings.h"
#include "settings/GameSettings.h"

namespace account {

FIELDS(UIFacebookloginPopUp, _rewardMoneyLabel, needShowButton)
METHODS(UIFacebookloginPopUp, FbLoginButtonAction, ClickCloseButton)

void UIFacebookloginPopUp::OpenWindow() {
    UIPopupWindow::OpenWindow();
    _rewardMoneyLabel->SetText(
        std::to_string(core::Settings::Get<settings::GameSettings>().facebook_login_reward_coins));
}

void UIFacebookloginPopUp::OpenWindowWithShowButton() {
    needShowButton = true;
    OpenWindow();
}

void UIFacebookloginPopUp::CloseWindow() {
    // Reads and resets the flag in one step, so one request raises one reminder and a later plain
    // OpenWindow() leaves none behind.
    if (std::exchange(needShowButton, false)) {
        FacebookActions::OnCallFbReminder();
    }
    UIPopupWindow::CloseWindow();
}

void UIFacebookloginPopUp::FbLoginButtonAction() {
    // A click that comes when the window isn't visible starts no login.
    if (!IsWindowVisible()) {
        return;
    }
    ClosePopupAccepted();
    FacebookActions::Source = analytics::DTOSocialConnect::SOURCE_FACEBOOK_SIGN_IN_REMINDER_POPUP;
    FacebookActions::LoginToFbWithInternetChecking(FbLoginRewardedType::RewardedCoins);
}

void UIFacebookloginPopUp::ClickCloseButton() {
    FacebookActions::ClearInternalFbCallBack();
    ClosePopupDenied();
}

}  // namespace account
