#include "assets/bundles/FullBundleVersion.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"

namespace assets {

std::string FullBundleVersion() {
    const std::string name(core::Constants::COMMON_SETTINGS_BUNDLE_NAME);
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    bool isListed = loader && loader->IsServerContainsBundle(name);
    return engine::Format("{0}.{1}",
                          core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt(),
                          isListed ? loader->GetServerBundleParams(name).version : 0);
}

}  // namespace assets
