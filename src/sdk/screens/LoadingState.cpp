/*
 * Shows a loading window and starts the derived state's work once its opening animation has ended.
 * Quit and escape are wired before the window is loaded, so the player can leave at any point. On
 * exit, _exitPromise is held back until the window is disabled.
 */
#include "sdk/screens/LoadingState.h"

#include "sdk/kit/ViewNames.h"

namespace sdk {

void LoadingState::OnEnterState(OverlayController& controller) {
    OverlayState::OnEnterState(controller);
    IKorvaneIdOverlay& overlay = controller.CurrentOverlay();
    Listen(overlay.Canvas()->QuitButtonClickEvent(), &LoadingState::ForceQuit);
    Listen(overlay.Canvas()->EcsapeButtonClickEvent(), &LoadingState::ForceQuit);
    overlay.LoadWindow<Window>(ViewNames::LOADING_SCREEN)
        .Done(WhileOpen(&LoadingState::OnLoadingScreen));
}

void LoadingState::OnLoadingScreen(Window* const& window) {
    _loadingScreen = window;
    _loadingScreen->Open();
    _loadingScreen->GetOpenAnimationPromise().Done(WhileOpen(&LoadingState::Begin));
}

// The next screen comes when this one has gone.
void LoadingState::OnExitState() {
    Leave();
    if (_loadingScreen) {
        _loadingScreen->Close();
        // The promise is captured by itself, so the callback doesn't depend on this state.
        _loadingScreen->GetDisablePromise().Done([exit = _exitPromise] { exit.Resolve(); });
    } else {
        // If the window never arrived there is nothing to wait for, and the exit must still be
        // completed.
        _exitPromise.Resolve();
    }
}

void LoadingState::ForceQuit() {
    if (_loadingScreen) {
        _loadingScreen->ForceClose();
    }
    Controller().CloseDueNetworkError();
}

}  // namespace sdk
