#pragma once

#include <filesystem>
#include <string>

namespace sdk {

struct SupportConstants {
    static constexpr const char* SUPPORT_VERSION = "1.0.5";
    static constexpr const char* LOG_TYPE = "SUPPORT";
    static constexpr const char* SUPPORT_FOLDER = "Support";
    static constexpr const char* IMAGES_FOLDER = "Images";

    static constexpr const char* SUPPORT_SHEET = "support";  // of the SDK's texts
    static constexpr const char* REQUEST_KEY = "Support.Ticket.Request";

    static constexpr const char* WINDOW_CLOSE_ANIMATION = "CloseWindow";
    static constexpr const char* SCROLL_START_ANIMATION = "ScrollStart";
    static constexpr const char* SCROLL_FINISH_ANIMATION = "ScrollFinish";

    // What the device keeps of the desk. Empty when the game keeps nothing.
    static std::filesystem::path SupportCacheFolder();
    static std::filesystem::path SupportImageCacheFolder();

    static std::string GetUserAgentString();
};

}  // namespace sdk
