#include "assets/bundles/BundleCondition.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/IfAlive.h"

namespace assets {

FIELDS(BundleCondition, bundleName, autoload)

void BundleCondition::Update() {
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    _state = loader && loader->IsAssetBundleLoaded(bundleName);
    if (!_state && loader && autoload) {
        StartBundleLoading();
    }
}

void BundleCondition::StartBundleLoading() {
    AssetBundlesLoader::Instance()->LoadAssetBundleWithCallback(
        bundleName, Necessary::No, engine::IfAlive(this, &BundleCondition::OnBundleLoaded));
}

}  // namespace assets
