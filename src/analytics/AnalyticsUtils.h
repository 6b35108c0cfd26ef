#pragma once

#include <string>

namespace analytics {

struct AnalyticsUtils {
    // The machine on which the game is played.
    struct DeviceInfo {
        static constexpr int Android = 11;

        std::string model;
        std::string serial;
        int ram = 0;  // in megabytes
        std::string cpu;
        std::string gfx_name;
        std::string gfx_vendor;
        std::string device_id;
        std::string advertising_id;
        int cpu_count = 0;
        float dpi = 0;
        std::string screen;
        int platform_id = Android;  // a desktop counts as one
        std::string os_ver;
        int gfx_shader = 0;
        std::string gfx_ver;
        int max_texture_size = 0;
        std::string app_build_version;
        int in_Test = 0;
        std::string user_id;
    };
};

}  // namespace analytics
