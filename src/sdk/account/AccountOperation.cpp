#include "sdk/account/AccountOperation.h"

#include "sdk/account/AnalyticsExtensions.h"

namespace sdk {

AccountOperation::AccountOperation(KorvaneIdService& service, std::string action,
                                   std::string serviceType)
    : service(&service), action(std::move(action)), serviceType(std::move(serviceType)) {
    service.Analytics().OnOperationStart();
    Done([service = engine::Ref(&service)] { service->Analytics().OnOperationEnd(); });
    if (!service.IsInitialized()) {
        Fail(KorvaneIdResultType::KorvaneIdInitRequired);
        service.Analytics().OnError(ErrorEvent::CreateErrorEvent(
            this->action, ErrorEventType::InitRequired, this->serviceType));
    }
}

void AccountOperation::AfterInit(std::function<void()> next) const {
    Service().GetInitServerPromise().Done(
        [operation = *this, next](const KorvaneIdService::InitAnswer& answer) {
            if (answer.IsError()) {
                operation.Fail(answer);
            } else {
                next();
            }
        });
}

void AccountOperation::Track(const ServerOutcome& answer) const {
    AnalyticsExtensions::Track(answer, Service().Analytics(), action, serviceType);
}

}  // namespace sdk
