#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "sdk/account/AuthLinkToken.h"
#include "sdk/overlay/OverlayController.h"

namespace sdk {

// The buttons of the services.
class IAuthView {
public:
    virtual ~IAuthView() = default;
    virtual engine::Event<std::string>& ConnectViaServiceButtonClickEvent() = 0;  // its type
    virtual void UpdateVisibility(bool visible) = 0;
    virtual void UpdateServiceButtonVisibility(const std::vector<std::string>& serviceTypes) = 0;
    virtual void StartServiceAuthLoading(const std::string& serviceType) = 0;
    virtual void FinishServiceAuthLoading(const std::string& serviceType) = 0;
};

// The screen that they lie on.
class IAuthControllerListener {
public:
    virtual ~IAuthControllerListener() = default;
    virtual void StartAuthLoading() = 0;
    virtual void FinishAuthLoading() = 0;
    virtual void AuthSuccess() = 0;
    virtual void SwitchRejected() = 0;
    // Nobody has this service yet: the next sign-in by e-mail may take it along.
    virtual void ServiceNotLinked(const AuthLinkToken& linkToken) = 0;
};

// Signs in by the service whose button was pressed. Until that is over, others do nothing.
class AuthController : public engine::Referable {
public:
    AuthController(OverlayController& overlay, IAuthView& view, IAuthControllerListener& listener)
        : _overlay(overlay), _view(view), _listener(listener) {}

    void Enable();
    void Disable();

    bool IsBusy = false;

private:
    void OnServiceButtonClick(std::string serviceType);
    void OnToken(const std::string& serviceType, const SocialTokenResponse& response);
    void OnAnswer(const std::string& serviceType,
                  const ServerResponse<ServiceAuthResponseData>& answer);
    void Switch(const std::string& serviceType, const ServiceAuthResponseData& answer);
    void Finish(const std::string& serviceType);

    OverlayController& _overlay;
    IAuthView& _view;
    IAuthControllerListener& _listener;
};

}  // namespace sdk
