#include "flow/location/LocationTasks.h"

#include "assets/SpriteAssetData.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Log.h"
#include "engine/draw/SpriteRenderer.h"

namespace flow {

using engine::Log;

void PreloadLocationAssetTask::DoPostAction() {
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    if (IsListed() && !loader.IsAssetBundleLoaded(BundleName) && !IsCached()) {
        loader.LoadAssetBundle(BundleName, assets::Necessary::No);
    }
}

void LoadLocationAssetsTask::Do() {
    if (!HasBundle()) {
        return;
    }
    IsCompleted = true;
    EachSprite([this](const std::string& atlasName,
                      const LocationAssetPart::LocationSprites& sprites) {
        auto* atlas =
            assets::AssetBundlesLoader::Instance()->GetLocationAtlasAsset<assets::SpriteAssetData>(
                BundleName, atlasName);
        if (!atlas) {
            Log::Error("{0}/{1} is null", BundleName, atlasName);
            return;
        }
        std::string picture = atlas->GetSprite(sprites.spritePath);
        for (engine::SpriteRenderer* renderer : sprites.spriteRenderers) {
            if (picture.empty() || !renderer) {
                Log::Error("{0}/{1}/{2} is null", BundleName, atlasName, sprites.spritePath);
            } else {
                renderer->picture = picture;
            }
        }
    });
}

}  // namespace flow
