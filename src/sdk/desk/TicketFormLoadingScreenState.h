#pragma once

#include "sdk/desk/SupportOverlayState.h"
#include "sdk/kit/Window.h"

namespace sdk {

// Where the desk opens for who only wants to write.
class TicketFormLoadingScreenState : public SupportOverlayState {
public:
    void OnEnterState(SupportOverlayController& controller) override;
    void OnExitState() override;

private:
    void OnLoadingScreen(Window* const& window);
    void OpenForm();

    engine::Ref<Window> _loadingScreen;
};

}  // namespace sdk
