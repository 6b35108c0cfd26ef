#pragma once

#include <string>

#include "core/util/MonoSingleton.h"

namespace sdk {

// Tells the server of the modules where push messages reach the player.
class PushNotificationsManager : public core::MonoSingleton<PushNotificationsManager> {
    REFLECTED(core::MonoSingleton<PushNotificationsManager>)

    using core::MonoSingleton<PushNotificationsManager>::Init;
    // Who plays on this device, by their id on the game server.
    void Init(const std::string& userId);
    void OnTokenReceived(const std::string& newToken);

private:
    void SaveToken() const;

    std::string token;
    bool isRegistered = false;
};

}  // namespace sdk
