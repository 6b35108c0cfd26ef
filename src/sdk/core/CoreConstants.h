#pragma once

namespace sdk {

struct CoreConstants {
    static constexpr const char* CORE_VERSION = "3.0.11";
    static constexpr const char* LOG_TYPE_CORE = "CORE";

    static constexpr int PLATFORM_NONE = 0;
    static constexpr int PLATFORM_ANDROID = 1;
    static constexpr int PLATFORM_IOS = 2;
    static constexpr int PLATFORM_AMAZON = 4;
};

}  // namespace sdk
