/*
 * Gives the screens of the account short ways to the controller, the service and the analytics,
 * and shared transitions for when nobody is signed in. Everything is reached through
 * _overlayController, which has to be set before.
 */
#pragma once

#include "sdk/overlay/OverlayController.h"
#include "sdk/overlay/ScreenState.h"

namespace sdk {

// A screen of the account.
class OverlayState : public ScreenState<OverlayController> {
protected:
    OverlayController& Controller() const { return *_overlayController; }
    KorvaneIdService& Service() const { return _overlayController->idService; }
    IKorvaneIdAnalytics& Analytics() const { return Service().Analytics(); }
    bool IsRegistered() const;

    void TransitionToNotRegisteredState();
    void TransitionToLoginState();
    void ProcessExpiredTokenCase();
};

}  // namespace sdk
