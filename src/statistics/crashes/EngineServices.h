#pragma once

#include <functional>
#include <string>

namespace statistics {

// What a phone's own system writes down. A build for phones sets this before the game starts; that
// of this machine is in tools/social/LocalKits.cpp.
struct EngineServices {
    // Each of its crash reports says so from now on.
    static inline std::function<void(const std::string& key, const std::string& value)>
        SetUserMetadata;
    static inline std::function<void(const std::string& event)> LogEvent;
};

}  // namespace statistics
