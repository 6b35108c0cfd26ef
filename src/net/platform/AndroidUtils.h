#pragma once

#include <string>

namespace net {

// What the phone knows of the way by which the player came to the game. Other machines know
// nothing, so both are empty there.
struct AndroidUtils {
    // Awaits CoreSDK: its native side has both. RequestAdvertisingIdAsync() asks for the first, and
    // the second is its GetReferrer(), taken over once when it is initialised.
    static std::string GetAdvertisingId() { return ""; }
    static std::string GetInstallReferrer() { return ""; }

    static std::string GetAndroidOSVersion();  // "13.0" of "Android OS 13.0", else the whole text
};

}  // namespace net
