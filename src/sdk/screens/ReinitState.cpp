#include "sdk/screens/ReinitState.h"

namespace sdk {

void ReinitState::Begin() {
    Controller()
        .CreateServerRequestController(Service().Server().Init(true))
        .ResultPromise.Done(WhileOpen(&ReinitState::OnInit));
}

// Without an answer they play on all the same, and the next start asks again.
void ReinitState::OnInit(const ServerResponse<InitResponseData>& answer) {
    if (answer.IsError()) {
        return ForceQuit();
    }
    if (answer.data.isRegistered) {
        Controller().SwitchAccount(answer.data);
    } else if (answer.data.followsSignOut) {
        Controller().SignOut(answer.data);
    } else {  // one that nobody asked for, so it goes on with what is there
        Service().UpdateGuestAccount(answer.data);
    }
    Controller().Close();
}

}  // namespace sdk
