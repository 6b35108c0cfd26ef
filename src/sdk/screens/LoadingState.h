#pragma once

#include "sdk/kit/Window.h"
#include "sdk/screens/OverlayState.h"

namespace sdk {

// Something turns while the server is asked. Whoever doesn't want to wait may leave.
class LoadingState : public OverlayState {
public:
    void OnEnterState(OverlayController& controller) override;
    void OnExitState() override;

protected:
    virtual void Begin() = 0;  // the window is there
    void ForceQuit();

private:
    void OnLoadingScreen(Window* const& window);

    engine::Ref<Window> _loadingScreen;
};

}  // namespace sdk
