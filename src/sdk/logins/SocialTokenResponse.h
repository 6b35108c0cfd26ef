/*
 * Carries the outcome of a sign-in from any service to the code that asks the accounts server.
 * AskService reads the status to decide whether to offer another try, so a service has to report a
 * lost connection as NetworkError.
 */
#pragma once

#include <cstdint>
#include <string>

namespace sdk {

enum class SocialTokenResponseStatus {
    Success,
    Canceled,
    SocialSdkError,  // the service's own kit says so: errorCode
    NetworkError,
    InternalSdkError
};

// How signing in to a service ended.
struct SocialTokenResponse {
    SocialTokenResponseStatus status = SocialTokenResponseStatus::Canceled;
    std::string token;  // only of a success
    // Stays 0 unless a kit gave a number. The Game Center may send one along with a NetworkError,
    // too.
    std::int64_t errorCode = 0;

    static SocialTokenResponse CreateSuccessfulResponse(const std::string& token) {
        return {SocialTokenResponseStatus::Success, token};
    }
    static SocialTokenResponse CreateCanceledResponse() {
        return {SocialTokenResponseStatus::Canceled};
    }
    static SocialTokenResponse CreateSocialSdkErrorResponse(std::int64_t code) {
        return {SocialTokenResponseStatus::SocialSdkError, "", code};
    }
    static SocialTokenResponse CreateNetworkErrorResponse() {
        return {SocialTokenResponseStatus::NetworkError};
    }
    static SocialTokenResponse CreateInternalSdkErrorResponse() {
        return {SocialTokenResponseStatus::InternalSdkError};
    }
};

}  // namespace sdk
