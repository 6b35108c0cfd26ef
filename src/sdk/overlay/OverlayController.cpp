/*
 * Opens and closes the windows of the account and carries out what they decide: changing the
 * account, signing out, finding the controller of a service. Each way to open them ends in
 * ShowWithInitialState(), which sets up the listener, the account at the start and the overlay
 * before it makes the navigation. That the navigation exists is what counts as being open. Closing
 * takes it away first and then tells the listener, with the flag that SwitchAccount() and
 * SignOut() have set meanwhile.
 */
#include "sdk/overlay/OverlayController.h"

#include "sdk/logins/FacebookLogin.h"
#include "sdk/overlay/InternalOverlayListener.h"
#include "sdk/screens/FastAuthStates.h"

namespace sdk {

// The login controllers get a reference to this object while it is still being made: the
// navigation, the listener and the other members declared after them don't exist yet. So making
// them may keep the reference but not call anything that reads those.
OverlayController::OverlayController(KorvaneIdService& service,
                                     std::unique_ptr<IKorvaneIdOverlayFactory> factory)
    : idService(service),
      _overlayFactory(std::move(factory)),
      _loginControllers(service.SocialLogins().CreateLoginControllers(*this)) {}

// --- opening and closing

void OverlayController::Show(std::shared_ptr<IKorvaneIdOverlayListener> listener,
                             ITwoStepRegistrationListener* twoStepListener) {
    const auto internal =
        std::make_shared<InternalOverlayListener>(std::move(listener), idService.Analytics());
    ShowWithInitialState(std::make_shared<LoadingScreenState>(), internal, twoStepListener);
}

void OverlayController::ShowFastAuth(std::shared_ptr<IInternalOverlayListener> listener,
                                     const AuthLinkToken& linkToken) {
    ShowWithInitialState(std::make_shared<FastAuthLoadingScreenState>(linkToken),
                         std::move(listener), nullptr);
}

void OverlayController::ShowWithInitialState(Navigation::State state,
                                             std::shared_ptr<IInternalOverlayListener> listener,
                                             ITwoStepRegistrationListener* twoStepListener) {
    if (_navigation) {
        return;
    }
    // This listener is told directly and isn't kept: nothing has been opened, so the fields stay
    // as they were.
    if (!_overlayFactory) {
        listener->OnOverlayError("there are no windows");
        return;
    }
    idService.Analytics().OnClick();
    _overlayListener = std::move(listener);
    _overlayListener->OnOverlayOpen();
    // Taken before any screen can change the account, so PreOpenningToken() still gives the token
    // of the one the player came with after a switch.
    _preOpenningAccount = idService.GetAccount();
    _isAccountSwitched = false;
    _twoStepRegistrationListener = twoStepListener;
    _currentOverlay = &_overlayFactory->GetCurrentOverlay();
    _navigation = std::make_unique<Navigation>(*this);
    // IsShown() is true from here on, but the first state enters only when the canvas has loaded,
    // and CurrentState() is null until then. If it is closed before that and there is no canvas
    // yet, the navigation goes away and the late canvas isn't opened.
    _navigation->Open(*_currentOverlay, std::move(state));
}

void OverlayController::Hide() {
    // The move empties _navigation before the current state is left, so IsShown() is already false
    // in its OnExitState(). The overlay and the listener stay set until the next opening.
    Navigation::Close(std::move(_navigation), CurrentOverlay());
}

void OverlayController::Close() {
    // A second call finds no navigation, so one opening isn't reported as closed twice.
    if (!_navigation) {
        return;
    }
    Hide();
    if (_overlayListener) {
        _overlayListener->OnOverlayClosed(_isAccountSwitched);
    }
}

void OverlayController::CloseDueNetworkError() {
    if (!_navigation) {
        return;
    }
    Hide();
    if (_overlayListener) {
        _overlayListener->OnOverlayError("No connection error");
    }
}

// --- the account

std::string OverlayController::PlayerName() const {
    return _overlayListener ? _overlayListener->PlayerName() : "";
}

std::string OverlayController::PreOpenningToken() const {
    return _preOpenningAccount ? _preOpenningAccount->Token() : "";
}

void OverlayController::SwitchAccount(const UserResponseData& answer) {
    const AccountPtr left = idService.GetAccount();
    // Must be worked out before idService changes the account. With the same id again, as when a
    // player confirms who they are, no service is signed out and the flag stays as it was. A guest
    // who is left keeps their services too, since they aren't registered.
    const bool isAnother = !left || left->InternalUserId() != answer.internalUserId;
    if (isAnother && left && left->IsRegistered()) {
        SignOutFromLinkedSocialServices(*left);
    }
    // Once set, it stays until the next opening: going from user 5 to 7 and back to 5 still
    // reports a switch.
    _isAccountSwitched = _isAccountSwitched || isAnother;
    idService.SwitchAccount(answer);
    if (_overlayListener) {
        _overlayListener->OnSwitchAccount(idService.GetAccount());
    }
}

void OverlayController::SignOut(const GuestUserResponseData& answer) {
    const AccountPtr left = idService.GetAccount();
    if (left && left->IsRegistered()) {
        SignOutFromLinkedSocialServices(*left);
    }
    // Counts as a switch without comparing ids, even when a guest signs out.
    _isAccountSwitched = true;
    idService.SignOut(answer);
}

void OverlayController::SignOutFromLinkedSocialServices(const Account& account) {
    // Services that aren't linked to the account keep their session, and several may be signed out
    // at once.
    for (const auto& controller : _loginControllers) {
        if (account.IsAnyAccountLinked(controller->GetServiceType())) {
            controller->SignOut();
        }
    }
}

// --- signing in by a service

ILoginServiceController* OverlayController::GetLoginServiceControllerByType(
    const std::string& type) const {
    for (const auto& controller : _loginControllers) {
        if (controller->GetServiceType() == type) {
            return controller.get();
        }
    }
    // No controller has this type, so callers must expect null. Otherwise the pointer belongs to
    // this object and mustn't be deleted.
    return nullptr;
}

std::vector<std::string> OverlayController::GetSupportedLoginServices() const {
    std::vector<std::string> types;
    for (const auto& controller : _loginControllers) {
        if (controller->IsAvailable()) {
            types.push_back(controller->GetServiceType());
        }
    }
    return types;
}

bool OverlayController::ShouldLoginScreenBeSplitted() const {
    return CurrentOverlay().ShouldLoginScreenBeSplitted(static_cast<int>(_loginControllers.size()));
}

bool OverlayController::IsAccountSelectionScreenAvailable() const {
    const AccountPtr& account = idService.GetAccount();
    // A guest gets the screen only if an e-mail was saved earlier: one saved is enough, none gives
    // false.
    return (account && account->IsRegistered()) ||
           idService.LocalStorage().GetSavedEmailsCount() > 0;
}

Promise<SocialTokenResponse> OverlayController::CreateFacebookTokenRequestController() {
    return FacebookTokenRequestController(CurrentOverlay(), _overlayListener);
}

void OverlayController::OnFacebookUnlinked() {
    if (_overlayListener) {
        _overlayListener->OnFacebookUnlinked();
    }
}

void OverlayController::OnGooglePlayGamesUnlinked() {
    if (_overlayListener) {
        _overlayListener->OnGooglePlayGamesUnlinked();
    }
}

}  // namespace sdk
