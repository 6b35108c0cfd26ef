#include "assets/bundles/BaseBundleAssetTask.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Log.h"

namespace assets {

static AssetBundlesLoader& Loader() {
    return *AssetBundlesLoader::Instance();
}

bool BaseBundleAssetTask::IsListed() const {
    return Loader().IsServerContainsBundle(BundleName);
}

bool BaseBundleAssetTask::IsCached() const {
    return !IsListed() || Loader().IsBundleCached(BundleName);
}

bool BaseBundleAssetTask::IsNeedToDownload() const {
    return !IsCached() && !Loader().IsBundleInStreamingAssets(BundleName);
}

int BaseBundleAssetTask::GetBundleSize() const {
    return IsListed() ? Loader().GetBundleSize(BundleName) : 0;
}

bool BaseBundleAssetTask::HasBundle() const {
    if (Loader().IsBundleUpToDate(BundleName)) {
        return true;
    }
    if (!IsListed()) {
        engine::Log::Info("No list has the bundle {0}: the game goes on without it", BundleName);
        return true;
    }
    Loader().LoadAssetBundle(BundleName, Necessary::Yes);
    return false;
}

}  // namespace assets
