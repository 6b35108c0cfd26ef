#pragma once

#include <cstdint>
#include <string>

#include "core/types/Match3Type.h"

namespace net {

// The device and the build, as servers and the support desk want to hear of them.
struct AppUtils {
    static std::string GetDeviceId();
    static std::string GetDeviceModel();
    static std::string GetOperatingSystem();
    static std::string GetMobileOSVersion();         // "6.1.0"
    static std::string GetRam();                     // "3994MB"
    static std::string GetScreenResolutionString();  // "1920 x 1080"
    static std::string GetGameVersion();             // "1.4.0 (57) bv=12"
    static std::string GetLanguageCode();            // "en"

    static std::string GetActualUserId();  // on the game server, since the last login
    static std::string GetAdvertisingId();
    static std::string GetInstallReferrer();
    static std::int64_t GetCurrentUnixTimestampMillis();

    // What a player writes to the support desk begins with it.
    static std::string GetReportIssueMail(int coins, core::Match3Type match3Type,
                                          const std::string& match3Key, int level,
                                          const std::string& project, const std::string& issue);
    static void SendEmail(const std::string& email, const std::string& subject,
                          const std::string& body);
    static std::string EscapeURL(const std::string& text);
    static void OpenLinkInNewTab(const std::string& url);
};

}  // namespace net
