#include "sdk/support/SupportConstants.h"

#include "engine/base/Format.h"
#include "engine/base/Preferences.h"
#include "sdk/core/ServerUtils.h"

namespace sdk {

std::filesystem::path SupportConstants::SupportCacheFolder() {
    const std::filesystem::path data = engine::Preferences::Folder();
    return data.empty() ? data : data / SUPPORT_FOLDER;
}

std::filesystem::path SupportConstants::SupportImageCacheFolder() {
    const std::filesystem::path folder = SupportCacheFolder();
    return folder.empty() ? folder : folder / IMAGES_FOLDER;
}

std::string SupportConstants::GetUserAgentString() {
    return engine::Format("{0} Support/{1}", ServerUtils::GetDefaultUserAgentString(),
                          SUPPORT_VERSION);
}

}  // namespace sdk
