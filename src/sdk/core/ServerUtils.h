#pragma once

#include <string>

namespace sdk {

struct ServerUtils {
    // "KorvaneSDK/3.0.11 Velmora/1 Version/1.0.0 Linux/6.1.0"
    static std::string GetDefaultUserAgentString();
};

}  // namespace sdk
