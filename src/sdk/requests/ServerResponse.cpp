#include "sdk/requests/ServerResponse.h"

#include "sdk/requests/ErrorCodes.h"

namespace sdk {

FIELDS(ErrorData, code, msg)

bool ServerOutcome::IsCodeExpiredError() const {
    const int code = internalClientError.code;
    return HasServerRecord() &&
           (code == ErrorCodes::ERROR_REQUEST_EXPIRED || code == ErrorCodes::ERROR_CODE_EXPIRED);
}

bool ServerOutcome::IsTokenExpiredError() const {
    return HasServerRecord() &&
           internalClientError.code == ErrorCodes::ERROR_INVALID_OR_EXPIRED_TOKEN;
}

bool ServerOutcome::IsTooEarlyResendError() const {
    return HasServerRecord() && internalClientError.code == ErrorCodes::ERROR_TOO_EARLY;
}

ServerOutcome ServerOutcome::Failed(std::int64_t status, std::string errorText) {
    return {ServerResponseErrorType::NetworkError, {}, status, std::move(errorText)};
}

ServerOutcome ServerOutcome::Refused(ErrorData record, std::int64_t status) {
    return {ServerResponseErrorType::InternalServerError, std::move(record), status, ""};
}

ServerOutcome ServerOutcome::Unreadable() {
    return {ServerResponseErrorType::ParseError, {}, 0, ""};
}

}  // namespace sdk
