#pragma once

#include "assets/AssetBundleObject.h"

namespace assets {

// Hands an asset to whatever a scene has wired to it.
class AssetBundleObjectGetComponent : public engine::Component {
    REFLECTED(engine::Component)
    AssetBundleSO asset;
    engine::Event<engine::Ref<engine::DataAsset>> OnGet;

    void GetObject() { OnGet(asset.GetSource()); }  // null included
};

}  // namespace assets
