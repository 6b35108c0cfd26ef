#pragma once

#include <string>

#include "core/util/FindAsset.h"
#include "engine/base/Log.h"
#include "engine/data/DataAsset.h"

namespace settings {

// A name for something that ships with the game: the files AssetReferences/NAME.asset.
class AssetReferenceSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // What the file AssetReferences/NAME.asset names. Null when there is none.
    template <class T>
    static auto GetAsset(const std::string& reference) -> decltype(core::FindAsset<T>(reference)) {
        std::string name = "AssetReferences/" + reference;
        auto* named =
            engine::Assets::Has(name) ? engine::Assets::Get<AssetReferenceSO>(name) : nullptr;
        if (!named || named->asset.empty()) {
            engine::Log::Error("asset is null {0}", reference);
            return nullptr;
        }
        return core::FindAsset<T>(named->asset);
    }

    std::string asset;  // the path of a picture, a sound or another asset
};

}  // namespace settings
