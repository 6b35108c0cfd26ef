#include "sdk/overlay/AuthController.h"

#include "sdk/overlay/SwitchAccountOperation.h"

namespace sdk {

using engine::Ref;

void AuthController::Enable() {
    _view.UpdateServiceButtonVisibility(_overlay.GetSupportedLoginServices());
    _view.ConnectViaServiceButtonClickEvent().Add(this, &AuthController::OnServiceButtonClick);
    _view.UpdateVisibility(true);
}

void AuthController::Disable() {
    _view.ConnectViaServiceButtonClickEvent().Remove(this, &AuthController::OnServiceButtonClick);
}

void AuthController::OnServiceButtonClick(std::string serviceType) {
    ILoginServiceController* service = _overlay.GetLoginServiceControllerByType(serviceType);
    if (IsBusy || !service) {
        return;
    }
    _overlay.idService.Analytics().OnConnectWindowAction(serviceType);
    IsBusy = true;
    _view.StartServiceAuthLoading(serviceType);
    _listener.StartAuthLoading();
    service->GetLinkToken().Done([self = Ref(this), serviceType](const SocialTokenResponse& token) {
        if (self) {
            self->OnToken(serviceType, token);
        }
    });
}

void AuthController::OnToken(const std::string& serviceType, const SocialTokenResponse& response) {
    IKorvaneIdAnalytics& analytics = _overlay.idService.Analytics();
    if (response.status == SocialTokenResponseStatus::Success) {
        ILoginServiceController* service = _overlay.GetLoginServiceControllerByType(serviceType);
        const auto request = _overlay.CreateServerRequestController(service->Auth(response.token),
                                                                    "auth", serviceType);
        // So that the next try begins anew.
        request.ErrorPromise.Done([service] { service->SignOut(); });
        request.ResultPromise.Done([self = Ref(this), serviceType](const auto& answer) {
            if (self) {
                self->OnAnswer(serviceType, answer);
            }
        });
    } else {
        Finish(serviceType);
        analytics.OnSignInCompleted(serviceType, false);
    }
    AnalyticsExtensions::Track(response, analytics, "auth", serviceType);
}

void AuthController::OnAnswer(const std::string& serviceType,
                              const ServerResponse<ServiceAuthResponseData>& answer) {
    IKorvaneIdAnalytics& analytics = _overlay.idService.Analytics();
    const bool isAccount = !answer.data.token.empty() || !answer.data.continueToken.empty();
    if (!answer.IsError() && isAccount) {
        return Switch(serviceType, answer.data);
    }
    analytics.OnSignInCompleted(serviceType, false);
    if (answer.data.linkToken.empty()) {  // it failed, or says nothing at all
        return Finish(serviceType);
    }
    analytics.OnError(ErrorEvent::CreateErrorEvent(
        "auth", ErrorEventType::ServiceNotLinkedToAnyAccount, serviceType));
    Finish(serviceType);
    _listener.ServiceNotLinked({serviceType, answer.data.linkToken});
}

void AuthController::Switch(const std::string& serviceType, const ServiceAuthResponseData& answer) {
    const SwitchAccountOperation operation(_overlay, answer);
    auto tell = [self = Ref(this)](void (IAuthControllerListener::*what)()) {
        return [self, what] {
            if (self) {
                (self->_listener.*what)();
            }
        };
    };
    auto report = [service = Ref(&_overlay.idService), serviceType](bool success) {
        return [=] { service->Analytics().OnSignInCompleted(serviceType, success); };
    };
    operation.LoadingPromise.Done([self = Ref(this), serviceType] {
        if (self) {
            self->Finish(serviceType);
        }
    });
    operation.ApprovePromise.Done(tell(&IAuthControllerListener::AuthSuccess));
    operation.RejectPromise.Done(tell(&IAuthControllerListener::SwitchRejected));
    operation.ApprovePromise.Done(report(true));
    operation.RejectPromise.Done(report(false));
    operation.ErrorPromise.Done(report(false));
}

void AuthController::Finish(const std::string& serviceType) {
    IsBusy = false;
    _view.FinishServiceAuthLoading(serviceType);
    _listener.FinishAuthLoading();
}

}  // namespace sdk
