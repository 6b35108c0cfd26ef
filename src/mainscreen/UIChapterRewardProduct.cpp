#include "mainscreen/UIChapterRewardProduct.h"

#include "startup/bundles/AssetBundlesLoader.h"

namespace mainscreen {

FIELDS(UIChapterRewardProduct, bundleName, fullPath)

const engine::Picture* UIChapterRewardProduct::ChapterImage() {
    auto* loader = startup::AssetBundlesLoader::Instance();
    if (!chapterImage && loader) {
        chapterImage = loader->GetBundleAsset<engine::Picture>(bundleName, fullPath);
    }
    return chapterImage;
}

}  // namespace mainscreen
