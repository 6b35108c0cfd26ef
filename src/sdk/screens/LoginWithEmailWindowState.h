/*
 * Declares the screen that asks for an address, with services below it where they are allowed. The
 * virtual methods let a derived state drop the services or choose another screen for the code,
 * while sending and saving the request remain here.
 */
#pragma once

#include "sdk/overlay/AuthCodeRequest.h"
#include "sdk/screens/LoginWithEmailWindow.h"
#include "sdk/screens/ServiceLoginState.h"

namespace sdk {

// Has a code sent to the player. A service that nobody has yet is linked along with that.
class LoginWithEmailWindowState : public ServiceLoginState<LoginWithEmailWindow> {
public:
    explicit LoginWithEmailWindowState(std::string initialEmail = "",
                                       std::optional<AuthLinkToken> linkToken = std::nullopt)
        : _initialEmail(std::move(initialEmail)), _linkToken(std::move(linkToken)) {}

    // Can set the token after construction, when a service tried on this very screen isn't linked.
    void ServiceNotLinked(const AuthLinkToken& linkToken) override;

protected:
    const char* ViewName() const override { return ViewNames::LOGIN_WITH_EMAIL; }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override;
    void OnBackButtonClick() override;

    virtual bool IsSocialLoginAvailable() const;
    virtual void TransitionToCodeEnteringState(const AuthCodeRequest& request);

private:
    void OnSubmitEmail(std::string email);
    void OnSubmitEmailCompleted(const ServerResponse<AuthResponseData>& answer);

    std::string _initialEmail;
    // Empty means that nothing is to be linked; the request then carries an empty string.
    std::optional<AuthLinkToken> _linkToken;
    // In lower case, and set just before the request goes out.
    std::string _submittedEmail;
};

}  // namespace sdk
