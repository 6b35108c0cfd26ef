#pragma once

#include "sdk/screens/LoadingState.h"

namespace sdk {

// The first screen: finds out who the player is, and what they see because of that.
class LoadingScreenState : public LoadingState {
protected:
    void Begin() override { WaitForInit(); }
    virtual void MoveNextState();

private:
    void WaitForInit();
    void OnInit(const KorvaneIdService::InitAnswer& answer);
    void MoveNextStateRegistered();
    void OnMyUserRequestCompleted(const ServerResponse<UserResponseData>& answer);
};

}  // namespace sdk
