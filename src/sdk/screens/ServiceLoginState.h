/*
 * Connects a login screen to an AuthController, which reports back through the listener methods
 * here. A derived screen calls EnableServices() once its window is there; from then on the
 * controller drives loading, success and rejection. Success leads to the main screen, and leaving
 * the screen disables the controller.
 */
#pragma once

#include "sdk/screens/BaseWindowState.h"
#include "sdk/screens/MainWindowState.h"

namespace sdk {

// A screen on which one can sign in by a service. Its window has an AuthView() and can
// EnableButtons().
template <class W>
class ServiceLoginState : public WindowState<W>, public IAuthControllerListener {
public:
    void OnExitState() override {
        // Null as long as EnableServices() hasn't run, and then there is nothing to disable.
        if (_authController) {
            _authController->Disable();
        }
        WindowState<W>::OnExitState();
    }

    void StartAuthLoading() override {
        this->_window->EnableButtons(false);
        // The lambda holds its own copy of the window handle, so it can enable the buttons without
        // going through this state.
        this->StartAsyncOperation([window = this->_window] { window->EnableButtons(true); });
    }
    void FinishAuthLoading() override { this->StopCurrentAsyncOperation(); }
    void AuthSuccess() override { this->template GoTo<MainWindowState>(); }
    void SwitchRejected() override { this->ReturnToCurrentState(); }

protected:
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::LoginWindow;
    }
    void EnableServices() {
        // The state owns the controller and is also its listener, hence the *this.
        _authController = std::make_unique<AuthController>(this->Controller(),
                                                           this->_window->GetAuthView(), *this);
        _authController->Enable();
    }

private:
    std::unique_ptr<AuthController> _authController;
};

}  // namespace sdk
