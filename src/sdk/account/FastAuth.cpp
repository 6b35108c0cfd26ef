#include "sdk/account/FastAuth.h"

#include "sdk/account/AccountOperation.h"
#include "sdk/account/ServiceTypes.h"
#include "sdk/overlay/IKorvaneIdOverlayListener.h"

namespace sdk {

namespace {

// Listens to the window, whose end is the operation's.
class FastAuthListener : public IInternalOverlayListener {
public:
    explicit FastAuthListener(AccountOperation operation) : operation(std::move(operation)) {}

    void OnSwitchAccount(const AccountPtr&) override { isLoggedIn = true; }
    void OnOverlayClosed(bool) override {
        if (isLoggedIn) {
            operation.Succeed();
        } else {
            operation.Fail(KorvaneIdResultType::ServiceNotLinkedToAnyAccount);
        }
    }
    void OnOverlayError(const std::string&) override {
        operation.Fail(KorvaneIdResultType::ServiceNotLinkedToAnyAccount);
    }

private:
    AccountOperation operation;
    bool isLoggedIn = false;
};

}  // namespace

Promise<KorvaneIdResult> FastFacebookAuthPromise(KorvaneIdService& service,
                                                 const std::string& facebookToken) {
    const AccountOperation operation(service, "fastAuth", ServiceTypes::SERVICE_TYPE_FACEBOOK);
    if (!operation.IsPlaying()) {
        return operation;
    }
    operation.AfterInit([operation, facebookToken] {
        KorvaneIdService& service = operation.Service();
        const std::string token = service.GetAccount() ? service.GetAccount()->Token() : "";
        service.Server()
            .FacebookAuth(facebookToken, token, false)
            ->Send()
            .Done([operation](const ServerResponse<ServiceAuthResponseData>& answer) {
                if (answer.IsError() || !answer.data.token.empty()) {
                    return operation.SwitchTo(answer);
                }
                operation.Service().ShowFastAuth(
                    std::make_shared<FastAuthListener>(operation),
                    {ServiceTypes::SERVICE_TYPE_FACEBOOK, answer.data.linkToken});
            });
    });
    return operation;
}

}  // namespace sdk
