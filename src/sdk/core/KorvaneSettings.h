#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace sdk {

enum class AndroidStore { GooglePlay = 1, Amazon = 4 };

// The platform to play where the real one is absent.
enum class EmulatePlatform { None, Android, IOS, Facebook, Amazon, Web };

// How this game uses the maker's SDK: who it is there, which servers are asked, and which services
// players may sign in with.
class KorvaneSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "KorvaneSettings";
    static KorvaneSettings& Instance();

    // The real servers, and nothing in the log but what somebody has switched on. The game sets it
    // as it starts.
    bool isProduction = false;

    std::int16_t applicationId = 0;
    std::string stringApplicationId;
    AndroidStore androidStore = AndroidStore::GooglePlay;
    EmulatePlatform emulatePlatform = EmulatePlatform::None;
    std::vector<std::string> iosUrlSchemes;
    std::vector<std::string> androidUrlSchemes;

    // Each ends with a slash.
    std::string contentServerUrl;  // pictures that don't ship with the game
    std::string accountServerUrl;
    std::string accountTestServerUrl;
    std::string analyticsServerUrl;
    std::string supportServerUrl;
    const std::string& AccountServer() const {
        return isProduction ? accountServerUrl : accountTestServerUrl;
    }

    // Of the account's file on the device. Another phrase or vector, of 16 letters each, and the
    // player is nobody.
    std::string accountPassPhrase;
    std::string accountVector;

    // Sessions begin and end with the game on the screen. The time in seconds is how long a player
    // may be away without ending one.
    bool isAutoSessionManagementEnabled = false;
    int interSessionTime = 30;

    // Seconds that events wait after a failure; each doubles them.
    int initialEventTimerOffset = 10;
    int maxEventTimerOffset = 300;

    std::string googleClientId;
    bool isAppleAuthEnabled = false;
    bool isGoogleAuthAndroidEnabled = false;
    bool isGoogleAuthIosEnabled = false;
    bool isGameCenterAuthEnabled = false;
    bool isGooglePlayAuthEnabled = false;

    // What the maker's console has on this game.
    struct SettingsData {
        struct Google {
            REFLECTED()
            std::string clientID;
        };
        struct Platform {
            REFLECTED()
            std::vector<std::string> schemes;
        };
        REFLECTED()
        std::int16_t id = 0;
        std::string bundleID;
        std::string stringID;
        Platform android;
        Platform ios;
        Google google;
    };
    void UpdateSettings(const SettingsData& data);
};

}  // namespace sdk
