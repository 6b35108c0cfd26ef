#include "assets/AssetBundleObject.h"

#include "assets/bundles/AssetBundlesLoader.h"

namespace assets {

FIELDS(AssetPlace, name, bundleName, bundlePath)
FIELDS(AssetBundleScene, scene, bundle)

bool AssetPlace::IsBundleLoaded() const {
    const AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    return loader && loader->IsOpen(bundleName, bundlePath);
}

}  // namespace assets
