/*
 * Declares a window with a single event and the state that listens to it. Accept() only passes the
 * click on.
 */
#pragma once

#include "engine/canvas/Button.h"
#include "sdk/screens/BaseWindowState.h"

namespace sdk {

// The player has signed in.
class SuccessfulConnectionWindow : public Window {
    REFLECTED(Window)
    engine::Event<> AcceptButtonClickEvent;

    void Accept() { AcceptButtonClickEvent(); }
};

class SuccessfulConnectionWindowState : public WindowState<SuccessfulConnectionWindow> {
protected:
    const char* ViewName() const override { return ViewNames::SUCCESSFUL_CONNECTION; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::ProfileWindow;
    }
    void OnWindowOpen() override;
    // Virtual, so that a derived state can lead somewhere else after the same window.
    virtual void OnAcceptButtonClick();
};

}  // namespace sdk
