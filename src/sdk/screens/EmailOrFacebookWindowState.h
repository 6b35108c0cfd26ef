/*
 * Declares the screen that offers e-mail and services side by side. Signing in by a service comes
 * from ServiceLoginState, and this class adds the way to the e-mail screen and back.
 */
#pragma once

#include "sdk/screens/EmailOrFacebookWindow.h"
#include "sdk/screens/ServiceLoginState.h"

namespace sdk {

class EmailOrFacebookWindowState : public ServiceLoginState<EmailOrFacebookWindow> {
public:
    void ServiceNotLinked(const AuthLinkToken& linkToken) override;

protected:
    const char* ViewName() const override { return ViewNames::EMAIL_OR_FB_CONNECTION; }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override;
    void OnBackButtonClick() override;

private:
    void OnConnectViaEmailButtonClick();
};

}  // namespace sdk
