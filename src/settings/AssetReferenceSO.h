#pragma once

#include <string>

#include "engine/data/DataAsset.h"

namespace settings {

// A name for something that ships with the game: the files AssetReferences/NAME.asset.
class AssetReferenceSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::string asset;  // the path of a picture, a sound or another asset
};

}  // namespace settings
