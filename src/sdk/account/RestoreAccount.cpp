#include "sdk/account/RestoreAccount.h"

#include "sdk/account/AccountOperation.h"
#include "sdk/account/AnalyticsExtensions.h"

namespace sdk {

Promise<KorvaneIdResult> RestoreAccountPromise(KorvaneIdService& service,
                                               const std::string& sharedToken) {
    const AccountOperation operation(service, "restore", "");
    if (operation.IsPlaying()) {
        service.Server()
            .AuthBySharedToken(sharedToken)
            ->Send()
            .Done([operation](const ServerResponse<UserResponseData>& answer) {
                operation.Track(answer);
                operation.SwitchTo(answer);
            });
    }
    return operation;
}

}  // namespace sdk
