#include "assets/SpriteAssetData.h"

#include <algorithm>

#include "assets/ArraySO.h"

namespace assets {

FIELDS(SpriteAssetData, atlass, m_Sprites)

std::string SpriteAssetData::GetSprite(const std::string& name) const {
    auto found = std::ranges::find_if(
        m_Sprites, [&name](const std::string& each) { return ElementName(each) == name; });
    return found == m_Sprites.end() ? "" : *found;
}

}  // namespace assets
