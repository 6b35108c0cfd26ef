#pragma once

#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "engine/data/DataAsset.h"

namespace ui {

struct SkinReference {
    REFLECTED()
    std::string Key;
    assets::AssetBundleSprite Asset;
};

// The pictures of one look of a window, by keys that all its looks have in common.
class UISkinSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // Of several with one key the first. Null, and a warning, when there is none.
    virtual const assets::AssetBundleSprite* GetAsset(const std::string& key) const;
    const std::vector<SkinReference>& GetReferences() const { return _skinElements; }

private:
    std::vector<SkinReference> _skinElements;
};

}  // namespace ui
