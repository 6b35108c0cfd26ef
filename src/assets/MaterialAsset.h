#pragma once

#include "engine/data/DataAsset.h"
#include "engine/draw/Visual.h"

namespace assets {

// A material that several things share.
class MaterialAsset : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    engine::Material material;
};

}  // namespace assets
