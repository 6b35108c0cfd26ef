#pragma once

#include <string>

#include "core/util/FindAsset.h"
#include "engine/base/Log.h"
#include "settings/AssetReferenceSO.h"

namespace settings {

// Whatever ships with the game, by a name that data chooses. Settings: core/util/Settings.h.
class ResourceManager {
public:
    // Null when there is none.
    template <class T>
    static auto GetResource(const std::string& path, const std::string& name = "") {
        return core::FindAsset<T>(name.empty() ? path : path + "/" + name);
    }

    // What the file AssetReferences/REFERENCE.asset names.
    template <class T>
    static auto GetAssetByReference(const std::string& reference)
        -> decltype(core::FindAsset<T>(reference));
};

template <class T>
auto ResourceManager::GetAssetByReference(const std::string& reference)
    -> decltype(core::FindAsset<T>(reference)) {
    std::string name = "AssetReferences/" + reference;
    auto* named = engine::Assets::Has(name) ? GetResource<AssetReferenceSO>(name) : nullptr;
    if (!named || named->asset.empty()) {
        engine::Log::Error("asset is null {0}", reference);
        return nullptr;
    }
    return core::FindAsset<T>(named->asset);
}

}  // namespace settings
