/*
 * Shows a window behind a sign-in: it listens to OnFbLogin from opening to closing, and whichever
 * answer comes closes it.
 */
#include "account/friends/UIFacebookBackGround.h"

#include "account/FacebookActions.h"

namespace account {

FIELDS(UIFacebookBackGround)
METHODS(UIFacebookBackGround, GiveUp)

void UIFacebookBackGround::OpenWindow() {
    UIBaseWindow::OpenWindow();
    // Removing first keeps a repeated opening from registering the callback twice.
    FacebookActions::OnFbLogin.RemoveAll(this);
    FacebookActions::OnFbLogin.Add(this, &UIFacebookBackGround::CloseFbNativeLoginWindowCallBack);
}

void UIFacebookBackGround::CloseWindow() {
    FacebookActions::OnFbLogin.RemoveAll(this);
    UIBaseWindow::CloseWindow();
}

void UIFacebookBackGround::GiveUp() {
    if (IsWindowVisible()) {
        FacebookActions::GiveUpLogin();
    }
}

}  // namespace account
