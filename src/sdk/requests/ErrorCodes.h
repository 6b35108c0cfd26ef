/*
 * Names the numbers of the server's refusals as constants known at compile time, without state or
 * methods.
 */
#pragma once

namespace sdk {

// What the server of accounts says when it refuses.
struct ErrorCodes {
    // Zero isn't among them, and they have gaps: 10 is followed by 20, then by 30, 31 and 40. So
    // they fit comparisons and case labels, but not an index into a table.
    static constexpr int ERROR_INVALID_INPUT = 1;
    static constexpr int ERROR_REQUEST_EXPIRED = 2;
    static constexpr int ERROR_CODE_NOT_VALID = 3;
    static constexpr int ERROR_CODE_EXPIRED = 4;
    static constexpr int ERROR_APP_ID_NOT_VALID = 5;
    static constexpr int ERROR_FACEBOOK_TOKEN_IS_NOT_VALID = 6;
    static constexpr int ERROR_INVALID_OR_EXPIRED_TOKEN = 7;
    static constexpr int ERROR_ANOTHER_SERVICE_ACCOUNT_LINKED = 8;
    static constexpr int ERROR_SERVICE_ACCOUNT_ALREADY_LINKED_TO_ANOTHER_USER = 9;
    static constexpr int ERROR_APPLE_TOKEN_IS_NOT_VALID = 10;
    static constexpr int ERROR_GOOGLE_TOKEN_IS_NOT_VALID = 20;
    static constexpr int ERROR_TOO_EARLY = 30;
    static constexpr int ERROR_TOO_MANY_LETTERS = 31;
    static constexpr int ERROR_AUTH_CONTINUE = 40;
};

}  // namespace sdk
