#pragma once

#include <functional>
#include <string>

namespace net {

struct AndroidUtils {
    // What the phone knows of the way by which the player came to the game. Other machines know
    // nothing, so both are empty there.
    static std::string GetAdvertisingId() { return AdvertisingId ? AdvertisingId() : ""; }
    static std::string GetInstallReferrer() { return InstallReferrer ? InstallReferrer() : ""; }

    // Who knows the phone sets them before the game starts.
    static inline std::function<std::string()> AdvertisingId, InstallReferrer;

    static std::string GetAndroidOSVersion();  // "13.0" of "Android OS 13.0", else the whole text
};

}  // namespace net
