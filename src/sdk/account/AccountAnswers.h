#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace sdk {

// What the server of accounts answers. What it leaves out is empty.

// A service that the player can sign in with.
struct UserServiceData {
    REFLECTED()
    std::string id;  // the server's, of the link
    std::string type;
    std::string userName;
    std::string internalId;  // who the player is there
};

// Another game of the maker that the player has.
struct UserApplicationData {
    REFLECTED()
    std::int16_t id = 0;
    std::string title;
    std::string platformId;  // "com.korvane.velmora"
    bool isRegistered = false;
    std::string iconUrl;
};

struct GuestUserResponseData {
    REFLECTED()
    std::int64_t id = 0;
    std::int64_t internalUserId = 0;
    std::string token;
    std::string continueToken;  // in place of a token: the player has yet to agree
    int createTimestamp = 0;
    int loginTimestamp = 0;
    std::string mediaSource;
    std::string mediaCampaign;
    std::uint32_t averageSessionTime = 0;

    // Else it is about nobody, whatever the server meant.
    bool IsComplete() const { return !token.empty() || !continueToken.empty(); }
};

struct UserResponseData : GuestUserResponseData {
    REFLECTED(GuestUserResponseData)
    std::int16_t applicationId = 0;
    std::string email;
    std::vector<UserApplicationData> applications;
    std::vector<UserServiceData> links;
    bool cached = false;  // there is nothing new but the token
};

struct InitResponseData : UserResponseData {
    REFLECTED(UserResponseData)
    bool isRegistered = false;
    std::string countryCode;
    bool followsSignOut = false;  // of whoever the device still believed to be there
};

struct ServiceAuthResponseData : UserResponseData {
    REFLECTED(UserResponseData)
    std::string linkToken;  // nobody has this service: signing in by e-mail may take it along

    bool IsComplete() const { return UserResponseData::IsComplete() || !linkToken.empty(); }
};

struct LogOutResponseData : UserResponseData {
    REFLECTED(UserResponseData)
    std::string recoveryToken;  // lets the player come back without a code
};

struct AuthResponseData {
    REFLECTED()
    std::string requestId;
    std::uint32_t resendTime = 0;  // seconds until another code may be asked for

    bool IsComplete() const { return !requestId.empty(); }
};

struct SaveSessionResponseData {
    REFLECTED()
    std::int64_t id = 0;
    std::int64_t internalUserId = 0;
    std::uint32_t averageSessionTime = 0;
};

}  // namespace sdk
