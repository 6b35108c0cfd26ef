#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "startup/assets/AssetBundleObject.h"

namespace startup {

// References to assets of one kind, found by their names.
template <class Reference>
class AssetDataBase : public engine::DataAsset {
public:
    std::vector<Reference> assetDatas;

    // Null when there is none, and said in the log.
    auto GetAsset(const std::string& name) const {
        auto found = std::ranges::find(assetDatas, name, &Reference::name);
        if (found == assetDatas.end()) {
            engine::Log::Error("Not found object {0}", name);
        }
        return found == assetDatas.end() ? nullptr : found->GetSource();
    }
};

class SpriteDataBase : public AssetDataBase<AssetBundleSprite> {
    REFLECTED(engine::DataAsset)
};

class TextureDataBase : public AssetDataBase<AssetBundleSprite> {
    REFLECTED(engine::DataAsset)
};

class GameObjectDataBase : public AssetDataBase<AssetBundleGameObject> {
    REFLECTED(engine::DataAsset)
};

}  // namespace startup
