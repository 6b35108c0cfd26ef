/*
 * Holds the limit to which DynamicDifficultyController trims its saved attempts, dropping the
 * oldest levels first; a negative limit counts as zero there.
 */
#pragma once

#include "engine/data/DataAsset.h"

namespace match3 {

class DynamicDifficultySettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:DynamicDifficultySettings";

    int _statsMaxCacheSize = 0;  // how many levels are remembered

    int StatsMaxCacheSize() const { return _statsMaxCacheSize; }
};

}  // namespace match3
