#pragma once

#include "sdk/screens/LoadingState.h"

namespace sdk {

// The player leaves without an account: the server gives them one, that of a guest.
class ReinitState : public LoadingState {
protected:
    void Begin() override;

private:
    void OnInit(const ServerResponse<InitResponseData>& answer);
};

}  // namespace sdk
