#pragma once

namespace sdk {

// The services that a player may sign in with, as servers call them.
struct ServiceTypes {
    static constexpr const char* SERVICE_TYPE_FACEBOOK = "facebook";
    static constexpr const char* SERVICE_TYPE_APPLE_ID = "appleid";
    static constexpr const char* SERVICE_TYPE_GOOGLE = "google";
    static constexpr const char* SERVICE_TYPE_GAME_CENTER = "gamecenter";
    static constexpr const char* SERVICE_TYPE_GOOGLE_PLAY = "googleplay";
};

}  // namespace sdk
