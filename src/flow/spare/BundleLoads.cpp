/*
 * Handles three departures from ordinary bundle loading: a loader that asks for one UI bundle, a
 * task that empties a location's renderers before unloading, and a task that unloads in its
 * constructor, so that its Do has only HasBundle to ask.
 */
#include "flow/spare/BundleLoads.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "engine/draw/SpriteRenderer.h"
#include "flow/loading/BundleLoadTasks.h"

namespace flow {

void MinimalBundleLoader::CreateTasks() {
    _tasksDict.Clear();
    _tasksDict.TryAdd<LoadUIBundleTask>(core::Constants::UI_MAIN_BUNDLE_NAME);
}

void UnloadLocationAssetTask::Do() {
    EachSprite([](const std::string&, const LocationAssetPart::LocationSprites& sprites) {
        for (engine::SpriteRenderer* renderer : sprites.spriteRenderers) {
            if (renderer) {
                renderer->picture.clear();
            }
        }
    });
    // By now the renderers that EachSprite reached no longer name a picture from this bundle.
    assets::AssetBundlesLoader::Instance()->UnloadAssetBundle(
        BundleName, assets::AssetBundlesLoader::Taken::Stay);
    IsCompleted = true;
}

ReloadBundleAssetTask::ReloadBundleAssetTask(const std::string& bundleName)
    : BaseLocationBundleAssetTask(bundleName) {
    assets::AssetBundlesLoader::Instance()->UnloadAssetBundle(
        BundleName, assets::AssetBundlesLoader::Taken::Go);
}

}  // namespace flow
