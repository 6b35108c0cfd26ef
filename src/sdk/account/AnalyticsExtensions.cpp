#include "sdk/account/AnalyticsExtensions.h"

namespace sdk {

void AnalyticsExtensions::Track(const SocialTokenResponse& response, IKorvaneIdAnalytics& analytics,
                                const std::string& action, const std::string& service) {
    switch (response.status) {
        case SocialTokenResponseStatus::SocialSdkError:
            return analytics.OnError(
                ErrorEvent::CreateThirdPartyErrorEvent(action, response.errorCode, service));
        case SocialTokenResponseStatus::NetworkError:
            return analytics.OnError(
                ErrorEvent::CreateErrorEvent(action, ErrorEventType::NetworkError, service));
        case SocialTokenResponseStatus::InternalSdkError:
            return analytics.OnError(
                ErrorEvent::CreateErrorEvent(action, ErrorEventType::InternalSdkError, service));
        default:
            return;
    }
}

void AnalyticsExtensions::Track(const ServerOutcome& response, IKorvaneIdAnalytics& analytics,
                                const std::string& action, const std::string& service) {
    if (response.HasServerRecord()) {
        analytics.OnError(
            ErrorEvent::CreateServerErrorEvent(action, response.internalClientError.code, service));
    } else if (response.IsError()) {
        const bool isNonsense = response.errorType == ServerResponseErrorType::ParseError;
        analytics.OnError(ErrorEvent::CreateErrorEvent(
            action, isNonsense ? ErrorEventType::ResponseParseError : ErrorEventType::NetworkError,
            service));
    }
}

}  // namespace sdk
