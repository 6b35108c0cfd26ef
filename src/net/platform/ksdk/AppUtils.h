#pragma once

#include <string>

#include "net/platform/AppUtils.h"
#include "net/platform/DeepLinkUtils.h"

// What the servers of the game's smaller services want to know. They have their own names for it.
namespace net::ksdk {

struct AppUtils {
    static std::string GetOS() { return "android"; }
    static std::string GetOSVersion() { return net::AppUtils::GetMobileOSVersion(); }
};

struct UrlUtils {
    static std::map<std::string, std::string> GetParamsFromURI(const std::string& uri) {
        return DeepLinkUtils::getParamsFromUri(uri);
    }
};

}  // namespace net::ksdk
