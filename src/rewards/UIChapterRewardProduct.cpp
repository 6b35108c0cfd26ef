#include "rewards/UIChapterRewardProduct.h"

#include "assets/bundles/AssetBundlesLoader.h"

namespace rewards {

FIELDS(UIChapterRewardProduct, bundleName, fullPath)

const engine::Picture* UIChapterRewardProduct::ChapterImage() {
    auto* loader = assets::AssetBundlesLoader::Instance();
    if (!chapterImage && loader) {
        chapterImage = loader->GetBundleAsset<engine::Picture>(bundleName, fullPath);
    }
    return chapterImage;
}

}  // namespace rewards
