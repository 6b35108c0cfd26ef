#pragma once

#include <string>

#include "core/util/FindAsset.h"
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

    // What the file AssetReferences/NAME.asset names.
    template <class T>
    static auto GetAssetByReference(const std::string& reference) {
        return AssetReferenceSO::GetAsset<T>(reference);
    }
};

}  // namespace settings
