#pragma once

#include <cstdint>
#include <string>

#include "engine/data/Fields.h"

namespace sdk {

// What the server of accounts is asked. The .cpp tells what each field is called on the way, and
// which ones stay away when they are empty.

struct InitRequestData {
    REFLECTED()
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string deviceId;
    std::string advertisingId;
    std::string locale;
    std::string token;
    bool forceReturn = false;
};

struct AuthRequestData {
    REFLECTED()
    std::string email;
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string locale;
    std::string token;  // of the account that is left
    std::string linkToken;
};

struct ResendCodeRequestData {
    REFLECTED()
    std::string requestId;
};

struct SubmitCodeRequestData {
    REFLECTED()
    std::string requestId;
    std::uint32_t code = 0;
    bool useTwoStepRegistration = false;
};

struct UserRequestData {
    REFLECTED()
    std::string token;
    bool forceReturn = false;
};

struct ContinueRequestData {
    REFLECTED()
    std::string continueToken;
};

struct LinkFacebookRequestData {
    REFLECTED()
    std::string token;
    std::string facebookToken;
};

struct LinkServiceRequestData {
    REFLECTED()
    std::string token;
    std::string code;  // what the service has given out
};

struct UnlinkServiceRequestData {
    REFLECTED()
    std::string token;
    std::string serviceId;
    std::string type;
};

struct FacebookAuthRequestData {
    REFLECTED()
    std::string facebookToken;
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string locale;
    std::string token;  // of the account that is left
    bool useTwoStepRegistration = false;
};

struct ServiceAuthRequestData {
    REFLECTED()
    std::string code;
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string locale;
    std::string token;  // of the account that is left
    bool useTwoStepRegistration = false;
};

// Proves who somebody is in the Game Center.
struct GameCenterSignature {
    REFLECTED()
    std::string playerId;
    std::string publicKey;
    std::string signature;
    std::string salt;
    std::uint64_t timestamp = 0;
};

struct LinkGameCenterRequestData {
    REFLECTED()
    std::string token;
    std::string displayName;
    GameCenterSignature teamPlayerSignature;
    GameCenterSignature playerSignatureDeprecated;
};

struct GameCenterAuthRequestData {
    REFLECTED()
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string locale;
    std::string token;  // of the account that is left
    std::string displayName;
    GameCenterSignature teamPlayerSignature;
    GameCenterSignature playerSignatureDeprecated;
    bool useTwoStepRegistration = false;
};

struct LogOutRequestData {
    REFLECTED()
    std::string token;
    bool logOutFromAllDevices = false;
    std::string deviceId;
    std::string advertisingId;
    std::string locale;
};

struct SharedAuthRequestData {
    REFLECTED()
    std::int16_t applicationId = 0;
    int platformId = 0;
    std::string token;
};

struct SaveSessionRequestData {
    REFLECTED()
    std::string token;
    std::uint32_t time = 0;   // seconds
    std::uint32_t count = 0;  // sessions
};

}  // namespace sdk
