#pragma once

#include <memory>

#include "engine/data/DataAsset.h"
#include "match3/levels/chipsets/WeightChipset.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

// Which pieces fall while the end of a won level plays: Match3/ChipsetResource.
class ChipsetResource : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:Match3/ChipsetResource";

    std::vector<WeightedChipItem> _items;

    std::unique_ptr<WeightChipset> GetChipSet() const;
};

}  // namespace match3
