#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace assets {

// Pictures that belong together.
class SpriteAssetData : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::string atlass;  // what they are called together

    // Empty when there is none of that name.
    std::string GetSprite(const std::string& name) const;
    void AddSprite(const std::string& picture) { m_Sprites.push_back(picture); }

private:
    std::vector<engine::PictureName> m_Sprites;
};

}  // namespace assets
