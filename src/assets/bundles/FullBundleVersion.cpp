#include "assets/bundles/FullBundleVersion.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "settings/ResourceManager.h"

namespace assets {

std::string FullBundleVersion() {
    const std::string name(core::Constants::COMMON_SETTINGS_BUNDLE_NAME);
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    bool isListed = loader && loader->IsServerContainsBundle(name);
    return engine::Format("{0}.{1}",
                          settings::ResourceManager::GetGeneralSettings().MajorBundleVersionInt(),
                          isListed ? loader->GetServerBundleParams(name).version : 0);
}

}  // namespace assets
