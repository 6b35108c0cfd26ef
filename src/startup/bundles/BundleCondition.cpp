/*
 * Notes at each Update whether a bundle is loaded and, with autoload, requests a missing one.
 */
#include "startup/bundles/BundleCondition.h"

#include "engine/base/IfAlive.h"
#include "startup/bundles/AssetBundlesLoader.h"

namespace startup {

FIELDS(BundleCondition, bundleName, autoload)

void BundleCondition::Update() {
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    _state = loader && loader->IsAssetBundleLoaded(bundleName);
    if (!_state && loader && autoload) {
        // This repeats at each Update until the bundle is there; the loader runs one routine per
        // name at a time.
        StartBundleLoading();
    }
}

void BundleCondition::StartBundleLoading() {
    AssetBundlesLoader::Instance()->LoadAssetBundleWithCallback(
        bundleName, Necessary::No, engine::IfAlive(this, &BundleCondition::OnBundleLoaded));
}

}  // namespace startup
