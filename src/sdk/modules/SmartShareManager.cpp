#include "sdk/modules/SmartShareManager.h"

#include <utility>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "net/platform/AppUtils.h"
#include "net/platform/DeepLinkUtils.h"
#include "net/platform/ShareSheet.h"
#include "sdk/modules/ServerConfig.h"

namespace sdk {

using engine::Json;

// --- sharing

void SmartShareManager::ShareShortLink(const std::string& body, const Link& link,
                                       std::function<void(bool)> callback) {
    GetShortLink(link, [title = link.title, body, callback](const std::string& address) {
        if (address.empty()) {
            callback(false);
        } else {
            const bool isThere = net::ShareSheet::Show(
                {.title = title, .text = body + " " + address}, [callback] { callback(true); });
            if (!isThere) {
                callback(false);
            }
        }
    });
}

void SmartShareManager::GetShortLink(const Link& link,
                                     std::function<void(const std::string&)> callback) {
    CoreServer::Instance().Request(
        "smart-share.generateShortLink",
        Json::Object({{"i", link.imageUrl}, {"t", link.title}, {"d", link.description}}),
        [callback](const CoreServer::Reply& reply) {
            const std::string host = core::Settings::Get<ServerConfig>().Host();
            callback(reply.IsStatusOK()
                         ? engine::Format("{0}smart-share?shl={1}", host, reply.data.Text())
                         : "");
        });
}

// --- whose link has brought the player

void SmartShareManager::GetShortLinkData(const std::string& code, CoreServer::Callback callback) {
    CoreServer::Instance().Request("smart-share.getShortLinkData", Json::Object({{"shl", code}}),
                                   std::move(callback));
}

void SmartShareManager::CheckSmartShare(CoreServer::Callback callback) {
    CoreServer::Instance().Request(
        "smart-share.check",
        Json::Object({{"os", "android"}, {"os_version", net::AppUtils::GetMobileOSVersion()}}),
        std::move(callback));
}

std::optional<std::string> SmartShareManager::GetParamFromLink(const std::string& paramName,
                                                               CheckSignature checkSignature) {
    using net::DeepLinkUtils;
    const auto params = DeepLinkUtils::getParamsFromUri(DeepLinkUtils::getIntentData());
    const auto param = params.find(paramName);
    return checkSignature == CheckSignature::No && param != params.end()
               ? param->second
               : DeepLinkUtils::GetParamFromLink(paramName);
}

}  // namespace sdk
