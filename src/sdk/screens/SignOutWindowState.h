/*
 * Declares the sign-out window together with its state. The window hands out its buttons' own
 * click events, and the state subscribes to them when the window opens.
 */
#pragma once

#include "engine/canvas/Button.h"
#include "sdk/screens/BaseWindowState.h"

namespace sdk {

// Does the player really want to leave this account?
class SignOutWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Label> _emailTextField;
    engine::Ref<engine::Button> _cancelButton;
    engine::Ref<engine::Button> _switchAccountButton;

    // A reference to the button's event, not a copy, so a listener added to it hears the real
    // clicks.
    engine::Event<>& CancelButtonClickEvent() { return _cancelButton->clicked; }
    engine::Event<>& SwitchAccountButtonClickEvent() { return _switchAccountButton->clicked; }
    void UpdateEmail(const std::string& email) { _emailTextField->SetText(email); }
};

class SignOutWindowState : public WindowState<SignOutWindow> {
protected:
    const char* ViewName() const override { return ViewNames::SIGN_OUT; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::SignOutWindow;
    }
    void OnWindowOpen() override;
    bool IsBackButtonVisible() const override { return true; }
    // Also serves as the handler of the cancel button.
    void OnBackButtonClick() override;

private:
    void OnSwitchAccountButtonClick();
};

}  // namespace sdk
