#pragma once

#include <functional>
#include <string>

namespace statistics {

// The crash reports of a phone's own system. A build for phones sets this before the game starts;
// that of this machine is in tools/social/LocalKits.cpp.
struct EngineServices {
    // Each of its reports says so from now on.
    static inline std::function<void(const std::string& key, const std::string& value)>
        SetUserMetadata;
};

}  // namespace statistics
