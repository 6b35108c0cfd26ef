#pragma once

#include <map>
#include <optional>
#include <string>

namespace net {

// Links that open the game: "...?tp=0&f=42&s=SIGNATURE". The game trusts one when `s` is the
// signature of `f`. Values are taken as they are written, without decoding.
struct DeepLinkUtils {
    // Of the link that opened the game; null without a signed one.
    static std::optional<std::string> GetParamFromLink(const std::string& paramName);

    static const std::string& getIntentData();  // that link; empty when there was none
    static std::map<std::string, std::string> getParamsFromUri(const std::string& uri);

    static std::string GetSign(const std::string& strToEncrypt);
    static std::string Md5Sum(const std::string& strToEncrypt);  // 32 lower-case digits
};

}  // namespace net
