#pragma once

#include "sdk/overlay/AuthCodeRequest.h"
#include "sdk/screens/BaseWindowState.h"
#include "sdk/screens/CodeEnteringWindow.h"

namespace sdk {

// The code opens the account. It may come long after the game was closed, so the device remembers
// that one is on its way until it was used or given up.
class CodeEnteringWindowState : public WindowState<CodeEnteringWindow> {
public:
    static constexpr unsigned DEFAULT_RESEND_CODE_COOLDOWN = 60;  // seconds

    explicit CodeEnteringWindowState(AuthCodeRequest request)
        : _authCodeRequest(std::move(request)) {}

protected:
    const char* ViewName() const override { return ViewNames::CODE_ENTERING; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::LoginWindow;
    }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override { return true; }
    void OnBackButtonClick() override;

    virtual void TransitionToSuccessWindow();
    virtual void TranistionToPreviousWindowState();

    AuthCodeRequest _authCodeRequest;

private:
    void OnSubmitCode(std::uint32_t code);
    void OnSubmitCodeCompleted(const ServerResponse<UserResponseData>& answer);
    void OnSwitchApproved();
    void OnSwitchRejected();
    void OnSwitchFailed();
    void OnResendCode();
    void OnResendCodeCompleted(const ServerResponse<engine::Json>& answer);
    void GiveUpCode();
    unsigned GetCodeResendCooldown() const;
};

}  // namespace sdk
