#include "ui/widgets/UISkinSO.h"

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"

namespace ui {

FIELDS(SkinReference, Key, Asset)
FIELDS(UISkinSO, _skinElements)

const assets::AssetBundleSprite* UISkinSO::GetAsset(const std::string& key) const {
    auto* found = engine::FindIn(_skinElements, key, &SkinReference::Key);
    if (!found) {
        engine::Log::Warning("The asset element of style with key {0} not found", key);
        return nullptr;
    }
    return &found->Asset;
}

}  // namespace ui
