#pragma once

#include "assets/SpriteAssetData.h"

namespace assets {

class SpriteAssetDataBase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    engine::Refs<SpriteAssetData> spriteAssetDatas;

    // Empty when there is none, and said in the log.
    std::string FindSprite(const std::string& name) const;
    std::string FindSprite(const std::string& name, const std::string& atlasName) const;
};

}  // namespace assets
