#pragma once

#include <vector>

#include "flow/loading/BundleTasks.h"
#include "flow/location/LocationAssetPart.h"

namespace flow {

// What happens to one bundle with pictures of the park, and the parts that show them.
class BaseLocationBundleAssetTask : public assets::BaseBundleAssetTask {
public:
    using assets::BaseBundleAssetTask::BaseBundleAssetTask;
    void AddLocationAsset(LocationAssetPart::LocationPart part) {
        _locationAssets.push_back(std::move(part));
    }

protected:
    // Every picture of the parts, with all that show it.
    template <class Action>
    void EachSprite(Action action) const {
        for (const LocationAssetPart::LocationPart& part : _locationAssets) {
            for (const LocationAssetPart::LocationSpritesAtlas& atlas : part.atlases) {
                for (const LocationAssetPart::LocationSprites& sprites : atlas.assets) {
                    action(atlas.spriteAtlasName, sprites);
                }
            }
        }
    }

private:
    std::vector<LocationAssetPart::LocationPart> _locationAssets;
};

// Not needed where the story stands.
class EmptyLocationAssetTask : public BaseLocationBundleAssetTask {
public:
    using BaseLocationBundleAssetTask::BaseLocationBundleAssetTask;
    void Do() override { IsCompleted = true; }
};

// Needed soon: it comes while the player plays.
class PreloadLocationAssetTask : public EmptyLocationAssetTask {
public:
    using EmptyLocationAssetTask::EmptyLocationAssetTask;
    void DoPostAction() override;
};

// Loads the bundle and gives its pictures to the parts.
class LoadLocationAssetsTask : public BaseLocationBundleAssetTask {
public:
    using BaseLocationBundleAssetTask::BaseLocationBundleAssetTask;
    bool IsLoadingScreenRequeired() const override { return !IsCached(); }
    void Do() override;
};

}  // namespace flow
