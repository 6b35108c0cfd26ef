#pragma once

#include <memory>

#include "match3/levels/chipsets/IChipset.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

// Which mixture of pieces a level has for this player: its own, one for those who have lost it
// often, or one that follows how well they do.
class ChipPatterns {
public:
    static PatternSettings Choose(const FieldData& data);
    static std::unique_ptr<IChipset> MakeChipset(ChipsetVersion version,
                                                 const std::vector<Fruit>& fruitlist);

    // By how often the level was lost: the pattern with the highest threshold that isn't above it.
    static PatternSettings GetPatternSettings(int fails, const FieldData& data);
    // By the player's pass rate from 0 to 1: the better it is, the less of everything.
    static PatternSettings GetDynamicPassratePattern(float passrate,
                                                     const DynamicPassrateSettings& settings);
};

}  // namespace match3
