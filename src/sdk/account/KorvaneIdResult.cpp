/*
 * Turns a failed server call into the result the game gets, folding the server's error codes into
 * a few kinds.
 */
#include "sdk/account/KorvaneIdResult.h"

#include "sdk/requests/ErrorCodes.h"

namespace sdk {

static KorvaneIdResultType TypeOfFailure(const ServerOutcome& failure) {
    using Type = KorvaneIdResultType;
    // Comes first, because without a record from the server there is no error code of its to
    // judge.
    if (!failure.HasServerRecord()) {
        return Type::NetworkError;
    }
    switch (failure.internalClientError.code) {
        case ErrorCodes::ERROR_FACEBOOK_TOKEN_IS_NOT_VALID:
            return Type::FacebookTokenIsNotValid;
        case ErrorCodes::ERROR_INVALID_OR_EXPIRED_TOKEN:
            return Type::KorvaneIdTokenExpired;
        case ErrorCodes::ERROR_SERVICE_ACCOUNT_ALREADY_LINKED_TO_ANOTHER_USER:
            return Type::ServiceAlreadyLinkedToAnotherUser;
        case ErrorCodes::ERROR_GOOGLE_TOKEN_IS_NOT_VALID:
            return Type::GooglePlayTokenIsNotValid;
        // A code without a case ends here; to reach the game as its own kind it needs one above.
        default:
            return Type::InternalServerError;
    }
}

KorvaneIdResult KorvaneIdResult::CreateErrorResult(const ServerOutcome& failure) {
    return CreateErrorResult(TypeOfFailure(failure));
}

}  // namespace sdk
