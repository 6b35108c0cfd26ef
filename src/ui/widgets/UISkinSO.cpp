#include "ui/widgets/UISkinSO.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace ui {

FIELDS(SkinReference, Key, Asset)
FIELDS(UISkinSO, _skinElements)

const startup::AssetBundleSprite* UISkinSO::GetAsset(const std::string& key) const {
    auto found = std::ranges::find(_skinElements, key, &SkinReference::Key);
    if (found == _skinElements.end()) {
        engine::Log::Warning("The asset element of style with key {0} not found", key);
        return nullptr;
    }
    return &found->Asset;
}

}  // namespace ui
