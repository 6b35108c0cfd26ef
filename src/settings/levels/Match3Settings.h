#pragma once

#include <vector>

#include "engine/data/DataAsset.h"
#include "settings/levels/AdditionalMatch3Data.h"

namespace settings {

// The lines of levels beside the main one, each with the level at which players begin.
class Match3Settings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "Match3Settings";

    std::vector<AdditionalMatch3Data> match3List;
};

}  // namespace settings
