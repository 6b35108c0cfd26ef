#include "startup/bundles/BundleCondition.h"

#include "startup/bundles/AssetBundlesLoader.h"

namespace startup {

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
        bundleName, Necessary::No, [self = engine::Ref<BundleCondition>(this)] {
            if (self) {
                self->OnBundleLoaded();
            }
        });
}

}  // namespace startup
