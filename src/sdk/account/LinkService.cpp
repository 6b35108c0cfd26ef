#include "sdk/account/LinkService.h"

#include "sdk/account/AccountOperation.h"
#include "sdk/account/ServiceTypes.h"

namespace sdk {

namespace {

struct LinkRequests {
    std::function<ServerRequestPtr<UserServiceData>(const KorvaneIdServer&)> link;
    std::function<ServerRequestPtr<ServiceAuthResponseData>(const KorvaneIdServer&,
                                                            const std::string& token)>
        signIn;
};

void SignGuestIn(const AccountOperation& operation, const LinkRequests& requests) {
    const KorvaneIdService& service = operation.Service();
    const AccountPtr guest = service.GetAccount();
    requests.signIn(service.Server(), guest ? guest->Token() : "")
        ->Send()
        .Done([operation](const ServerResponse<ServiceAuthResponseData>& answer) {
            if (!answer.IsError() && answer.data.token.empty()) {
                operation.Fail(KorvaneIdResultType::ServiceNotLinkedToAnyAccount);
            } else {
                operation.SwitchTo(answer);
            }
        });
}

void Link(const AccountOperation& operation, const LinkRequests& requests) {
    const KorvaneIdService& service = operation.Service();
    if (!service.GetAccount() || !service.GetAccount()->IsRegistered()) {
        return SignGuestIn(operation, requests);
    }
    requests.link(service.Server())
        ->Send()
        .Done([operation](const ServerResponse<UserServiceData>& answer) {
            operation.Track(answer);
            if (answer.IsError()) {
                return operation.Fail(answer);
            }
            operation.Service().AddServiceToAccount(answer.data);
            operation.Succeed();
        });
}

Promise<KorvaneIdResult> StartLink(KorvaneIdService& service, const char* serviceType,
                                   const LinkRequests& requests) {
    const AccountOperation operation(service, "customLink", serviceType);
    if (operation.IsPlaying()) {
        operation.AfterInit([operation, requests] { Link(operation, requests); });
    }
    return operation;
}

}  // namespace

Promise<KorvaneIdResult> LinkFacebookPromise(KorvaneIdService& service,
                                             const std::string& facebookToken) {
    return StartLink(
        service, ServiceTypes::SERVICE_TYPE_FACEBOOK,
        {[=](const KorvaneIdServer& server) { return server.LinkFacebook(facebookToken); },
         [=](const KorvaneIdServer& server, const std::string& previousToken) {
             return server.FacebookAuth(facebookToken, previousToken, false);
         }});
}

Promise<KorvaneIdResult> LinkGooglePlayPromise(KorvaneIdService& service,
                                               const std::string& authCode) {
    return StartLink(
        service, ServiceTypes::SERVICE_TYPE_GOOGLE_PLAY,
        {[=](const KorvaneIdServer& server) { return server.LinkGooglePlay(authCode); },
         [=](const KorvaneIdServer& server, const std::string& previousToken) {
             return server.GooglePlayAuth(authCode, previousToken, false);
         }});
}

}  // namespace sdk
