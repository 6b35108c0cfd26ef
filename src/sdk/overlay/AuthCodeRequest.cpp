#include "sdk/overlay/AuthCodeRequest.h"

namespace sdk {

AuthCodeRequest AuthCodeRequest::From(const SavedCodeRequest& saved) {
    AuthCodeRequest request{saved.email, saved.requestId, std::nullopt, saved.resendTime};
    if (!saved.linkType.empty() && !saved.linkToken.empty()) {
        request.linkToken = {saved.linkType, saved.linkToken};
    }
    return request;
}

SavedCodeRequest AuthCodeRequest::ToSavedCodeRequest() const {
    const AuthLinkToken link = linkToken.value_or(AuthLinkToken());
    return {requestId, email, link.serviceType, link.value, resendTime};
}

}  // namespace sdk
