/*
 * Carries out the bundle tasks of a location. Loading looks each sprite up in its atlas and gives
 * the picture to the renderers, unloading clears those pictures, and preloading requests its
 * bundle only after the whole load is completed.
 */
#include "startup/location/LocationTasks.h"

#include "engine/base/Log.h"
#include "engine/draw/SpriteRenderer.h"
#include "startup/assets/SpriteAssetData.h"
#include "startup/bundles/AssetBundlesLoader.h"

namespace startup {

using engine::Log;

void PreloadLocationAssetTask::DoPostAction() {
    AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    // An unlisted bundle is left out, as the loader would only log an error for it.
    if (IsListed() && !loader.IsAssetBundleLoaded(BundleName) && !IsCached()) {
        loader.LoadAssetBundle(BundleName, Necessary::No);
    }
}

void LoadLocationAssetsTask::Do() {
    // The task stays open, and BundleTasks calls Do again when the bundle arrives.
    if (!HasBundle()) {
        return;
    }
    // Set before the sprites are handled: a missing atlas or picture is logged but doesn't hold up
    // the load.
    IsCompleted = true;
    EachSprite(
        [this](const std::string& atlasName, const LocationAssetPart::LocationSprites& sprites) {
            auto* atlas = AssetBundlesLoader::Instance()->GetLocationAtlasAsset<SpriteAssetData>(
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

void UnloadLocationAssetTask::Do() {
    EachSprite([](const std::string&, const LocationAssetPart::LocationSprites& sprites) {
        for (engine::SpriteRenderer* renderer : sprites.spriteRenderers) {
            if (renderer) {
                renderer->picture.clear();
            }
        }
    });
    // With Stay the loader forgets the bundle without calling Assets::UnloadBundle.
    AssetBundlesLoader::Instance()->UnloadAssetBundle(BundleName, AssetBundlesLoader::Taken::Stay);
    IsCompleted = true;
}

ReloadBundleAssetTask::ReloadBundleAssetTask(const std::string& bundleName)
    : BaseLocationBundleAssetTask(bundleName) {
    // Done on construction, so the bundle has left the cache before the first Do.
    AssetBundlesLoader::Instance()->UnloadAssetBundle(BundleName, AssetBundlesLoader::Taken::Go);
}

}  // namespace startup
