#pragma once

#include <memory>
#include <string>
#include <vector>

#include "sdk/account/AnalyticsExtensions.h"
#include "sdk/account/KorvaneIdService.h"
#include "sdk/core/CustomUserProgress.h"
#include "sdk/logins/ILoginServiceController.h"
#include "sdk/overlay/IKorvaneIdOverlayListener.h"
#include "sdk/overlay/OverlayNavigation.h"
#include "sdk/overlay/ServerRequestController.h"

namespace sdk {

// The windows of the account: which one is open, and what they do with the account. Each of them is
// an IOverlayState that goes on to the next by Transition().
class OverlayController : public engine::Referable {
public:
    using Navigation = OverlayNavigation<OverlayController>;

    // Without a factory there are no windows, and whoever wants to open them is told so.
    OverlayController(KorvaneIdService& service, std::unique_ptr<IKorvaneIdOverlayFactory> factory);

    KorvaneIdService& idService;

    // --- opening and closing. What is open already stays, and nobody is told anything.

    void Show(std::shared_ptr<IKorvaneIdOverlayListener> listener,
              ITwoStepRegistrationListener* twoStepListener);
    void ShowFastAuth(std::shared_ptr<IInternalOverlayListener> listener,
                      const AuthLinkToken& linkToken);
    void ShowWithInitialState(Navigation::State state,
                              std::shared_ptr<IInternalOverlayListener> listener,
                              ITwoStepRegistrationListener* twoStepListener);
    void Transition(Navigation::State next) { _navigation->Transition(std::move(next)); }
    const Navigation::State& CurrentState() const { return _navigation->Current(); }
    void Close();
    void CloseDueNetworkError();
    bool HasWindows() const { return _overlayFactory != nullptr; }
    bool IsShown() const { return _navigation != nullptr; }

    IKorvaneIdOverlay& CurrentOverlay() const { return *_currentOverlay; }
    const AccountPtr& PreOpenningAccount() const { return _preOpenningAccount; }
    std::string PreOpenningToken() const;  // what signing in tells of the account that is left

    // --- the account

    std::string PlayerName() const;  // as the game knows them; may be empty
    void SwitchAccount(const UserResponseData& answer);
    void SignOut(const GuestUserResponseData& answer);

    // --- signing in by a service

    ILoginServiceController* GetLoginServiceControllerByType(const std::string& type) const;
    std::vector<std::string> GetSupportedLoginServices() const;
    bool ShouldLoginScreenBeSplitted() const;
    bool IsAccountSelectionScreenAvailable() const;
    bool IsTwoStepRegistrationEnabled() const { return _twoStepRegistrationListener != nullptr; }
    Promise<SocialTokenResponse> CreateFacebookTokenRequestController();
    CustomUserProgressRequest CreateCustomUserProgressRequest() const {
        return {_twoStepRegistrationListener};
    }
    void OnFacebookUnlinked();
    void OnGooglePlayGamesUnlinked();

    // --- requests: they leave at once, and their failures are shown

    template <class T>
    ServerRequestController<T> CreateServerRequestController(ServerRequestPtr<T> request) {
        return {CurrentOverlay(), std::move(request), Cancelable::Yes};
    }
    template <class T>
    ServerRequestController<T> CreateServerRequestControllerNonCancelable(
        ServerRequestPtr<T> request) {
        return {CurrentOverlay(), std::move(request), Cancelable::No};
    }
    // ... and reported under the name of an action.
    template <class T>
    ServerRequestController<T> CreateServerRequestController(ServerRequestPtr<T> request,
                                                             const std::string& action,
                                                             const std::string& serviceType) {
        auto controller = CreateServerRequestController(std::move(request));
        controller.ErrorPromise.Done([self = engine::Ref(this), action,
                                      serviceType](const ServerResponse<T>& response) {
            AnalyticsExtensions::Track(response, self->idService.Analytics(), action, serviceType);
        });
        return controller;
    }

private:
    void Hide();
    void SignOutFromLinkedSocialServices(const Account& account);

    std::unique_ptr<IKorvaneIdOverlayFactory> _overlayFactory;
    std::vector<std::unique_ptr<ILoginServiceController>> _loginControllers;
    std::unique_ptr<Navigation> _navigation;  // only while they are open
    std::shared_ptr<IInternalOverlayListener> _overlayListener;
    ITwoStepRegistrationListener* _twoStepRegistrationListener = nullptr;
    IKorvaneIdOverlay* _currentOverlay = nullptr;
    AccountPtr _preOpenningAccount;
    bool _isAccountSwitched = false;
};

}  // namespace sdk
