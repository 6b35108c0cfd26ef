#pragma once

#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "engine/base/FindIn.h"

namespace assets {

// References to assets of one kind, found by their names.
template <class Reference>
class AssetDataBase : public engine::DataAsset {
public:
    std::vector<Reference> assetDatas;

    // Null when there is none, and said in the log.
    auto GetAsset(const std::string& name) const {
        auto* found = engine::FindIn(assetDatas, name, &Reference::name);
        if (!found) {
            engine::Log::Error("Not found object {0}", name);
        }
        return found ? found->GetSource() : nullptr;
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

}  // namespace assets
