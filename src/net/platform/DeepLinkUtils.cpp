#include "net/platform/DeepLinkUtils.h"

#include "engine/base/Crypto.h"
#include "engine/base/Device.h"
#include "engine/base/Text.h"
#include "settings/DeploymentSettings.h"

namespace net {

using engine::Split;

std::optional<std::string> DeepLinkUtils::GetParamFromLink(const std::string& paramName) {
    std::map<std::string, std::string> params = getParamsFromUri(getIntentData());
    bool isWhole = params.contains(paramName) && params.contains("s") && params.contains("f");
    if (!isWhole || engine::Lower(params["s"]) != GetSign(params["f"])) {
        return std::nullopt;
    }
    return params[paramName];
}

const std::string& DeepLinkUtils::getIntentData() {
    return engine::Device::LaunchLink();
}

std::map<std::string, std::string> DeepLinkUtils::getParamsFromUri(const std::string& uri) {
    std::map<std::string, std::string> params;
    std::vector<std::string> parts = Split(uri, '?');
    if (parts.size() < 2) {
        return params;
    }
    for (const std::string& piece : Split(parts[1], '&')) {
        std::vector<std::string> pair = Split(piece, '=');
        if (pair.size() == 2) {
            params.try_emplace(pair[0], pair[1]);
        }
    }
    return params;
}

std::string DeepLinkUtils::GetSign(const std::string& strToEncrypt) {
    return Md5Sum(strToEncrypt + settings::DeploymentSettings::Get().linkSalt);
}

std::string DeepLinkUtils::Md5Sum(const std::string& strToEncrypt) {
    return engine::Crypto::Hex(engine::Crypto::Md5(strToEncrypt));
}

}  // namespace net
