#include "sdk/support/SupportFactory.h"

#include "sdk/core/CoreSDK.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/support/SupportServer.h"

namespace sdk {

std::unique_ptr<ISupportServer> SupportFactory::CreateServer(const std::string& token) {
    return std::make_unique<SupportServer>(KorvaneSettings::Instance().supportServerUrl + "api/v2",
                                           std::to_string(CoreSDK::Device().GetAppId()), token);
}

std::unique_ptr<ISupportOverlayFactory> SupportFactory::CreateOverlayFactory() {
    return std::make_unique<SupportOverlayFactory>();
}

}  // namespace sdk
