#pragma once

#include <functional>
#include <string>

namespace net {

// What gives a phone an address, to which messages can be sent while nobody plays. A build for one
// sets it before the game starts; a desktop has none.
struct PushMessaging {
    // `received` hears the address, and each new one that takes its place, in the game's thread.
    static inline std::function<void(std::function<void(const std::string& token)> received)>
        Register;
};

}  // namespace net
