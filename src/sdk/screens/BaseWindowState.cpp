/*
 * Puts the header over a screen, handles going back or out, and holds at most one asynchronous
 * operation. Entering wires the canvas's quit and escape events at once, while the header's own
 * buttons are wired when its window has loaded. StartAsyncOperation stores a promise together with
 * its cleanup, and StopCurrentAsyncOperation resolves it, which also happens on exit. While a
 * promise is stored, quitting is ignored.
 */
#include "sdk/screens/BaseWindowState.h"

#include "sdk/screens/ReinitState.h"

namespace sdk {

void BaseWindowState::OnEnterState(OverlayController& controller) {
    OverlayState::OnEnterState(controller);
    IKorvaneIdOverlay& overlay = controller.CurrentOverlay();
    overlay.LoadWindow<HeaderWindow>(ViewNames::HEADER).Done(WhileOpen(&BaseWindowState::OnHeader));
    Listen(overlay.Canvas()->QuitButtonClickEvent(), &BaseWindowState::OnQuitButtonClick);
    Listen(overlay.Canvas()->EcsapeButtonClickEvent(), &BaseWindowState::OnEscapeButtonClick);
}

void BaseWindowState::OnHeader(HeaderWindow* const& header) {
    _header = header;
    _header->Open();
    if (const AccountPtr& account = Service().GetAccount()) {
        _header->Logo().SetUid(account->InternalUserId());
    } else {
        _header->Logo().ResetUid();
    }
    Listen(_header->BackButtonClickEvent(), &BaseWindowState::OnBackButtonClick);
    Listen(_header->QuitButtonClickEvent(), &BaseWindowState::OnQuitButtonClick);
    _header->ShowBackButton(IsBackButtonVisible());
}

void BaseWindowState::OnExitState() {
    // Leaving in the middle of an operation still runs its cleanup, such as taking a loader off
    // the window.
    StopCurrentAsyncOperation();
    OverlayState::OnExitState();
}

// --- one thing at a time

void BaseWindowState::StartAsyncOperation(std::function<void()> whenOver) {
    // A promise still stored here would be replaced without being resolved, so check
    // IsAsyncOperationInProgress first.
    _currentAsyncOperation.emplace().Done(std::move(whenOver));
}

void BaseWindowState::StopCurrentAsyncOperation() {
    // The member is emptied before the promise is resolved, so the cleanup already sees no
    // operation in progress, and a second call does nothing.
    if (const auto ended = std::exchange(_currentAsyncOperation, std::nullopt)) {
        ended->Resolve();
    }
}

// --- the header

void BaseWindowState::UpdateEmail() {
    if (_header && Service().GetAccount()) {
        _header->Logo().SetEmail(Service().GetAccount()->internalAccount->email);
    }
}

void BaseWindowState::HideEmail() {
    if (_header) {
        _header->Logo().ResetEmail();
    }
}

// --- out

void BaseWindowState::OnEscapeButtonClick() {
    if (IsBackButtonVisible()) {
        OnBackButtonClick();
    } else {
        OnQuitButtonClick();
    }
}

void BaseWindowState::OnQuitButtonClick() {
    if (!IsAsyncOperationInProgress()) {
        Quit();
    }
}

void BaseWindowState::Quit() {
    if (_header) {
        _header->Close();
    }
    // Without an account the overlay isn't closed here: ReinitState takes over, and no "close"
    // click is reported.
    if (Service().GetAccount()) {
        Analytics().OnWindowClickAction(GetAnalyticsWindowType(), "close", "");
        Controller().Close();
    } else {
        GoTo<ReinitState>();
    }
}

}  // namespace sdk
