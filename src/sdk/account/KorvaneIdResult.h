/*
 * Describes how an account operation ended, as a kind and, after a success, an account. The Create
 * functions keep the two in step.
 */
#pragma once

#include "sdk/account/Account.h"
#include "sdk/requests/ServerResponse.h"

namespace sdk {

enum class KorvaneIdResultType {
    Success,
    KorvaneIdInitRequired,
    FacebookTokenIsNotValid,
    KorvaneIdTokenExpired,
    ServiceAlreadyLinkedToAnotherUser,
    InternalServerError,
    NetworkError,
    ServiceNotLinkedToAnyAccount,
    GooglePlayTokenIsNotValid
};

// How something that the game did with the account ended.
struct KorvaneIdResult {
    // A default-made result reads as a success with a null account, so failures have to be made
    // through CreateErrorResult.
    KorvaneIdResultType type = KorvaneIdResultType::Success;
    AccountPtr account;  // only of a success

    bool IsSuccessful() const { return type == KorvaneIdResultType::Success; }

    static KorvaneIdResult CreateSuccessfulResult(AccountPtr account) {
        return {KorvaneIdResultType::Success, std::move(account)};
    }
    // The null account means a caller must check IsSuccessful before using it.
    static KorvaneIdResult CreateErrorResult(KorvaneIdResultType type) { return {type, nullptr}; }
    static KorvaneIdResult CreateErrorResult(const ServerOutcome& failure);
};

}  // namespace sdk
