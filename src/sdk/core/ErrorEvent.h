#pragma once

#include <cstdint>
#include <string>

namespace sdk {

enum class ErrorEventType {
    InitRequired = 1,
    NetworkError,
    InternalServerError,
    ThirdPartySdkError,
    InternalSdkError,
    ServiceNotLinkedToAnyAccount,
    ResponseParseError
};

// Something that the player wanted to do with the account, and that failed.
struct ErrorEvent {
    std::string action;
    ErrorEventType errorType = ErrorEventType::NetworkError;
    std::string serviceType;  // empty: none was involved
    int internalServerErrorCode = 0;
    std::int64_t thirdPartySdkErrorCode = 0;

    static ErrorEvent CreateErrorEvent(const std::string& action, ErrorEventType type,
                                       const std::string& service) {
        return {action, type, service};
    }
    static ErrorEvent CreateServerErrorEvent(const std::string& action, int code,
                                             const std::string& service) {
        return {action, ErrorEventType::InternalServerError, service, code};
    }
    static ErrorEvent CreateThirdPartyErrorEvent(const std::string& action, std::int64_t code,
                                                 const std::string& service) {
        return {action, ErrorEventType::ThirdPartySdkError, service, 0, code};
    }
};

}  // namespace sdk
