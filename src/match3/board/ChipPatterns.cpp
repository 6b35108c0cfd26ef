/*
 * Decides with which weights of pieces, rainbow chance and capacity a level is played, and builds
 * the chipset for it. Choose follows the player's pass rate when the level has that enabled, and
 * goes by the number of losses otherwise. Both ways end in a PatternSettings, whose chipset
 * version and fruit list are of the kind that MakeChipset takes.
 */
#include "match3/board/ChipPatterns.h"

#include "engine/base/Maths.h"
#include "engine/base/Vector.h"
#include "game/GameController.h"
#include "game/save/ProgressData.h"
#include "match3/levels/chipsets/CountWeightChipset.h"
#include "match3/levels/chipsets/WeightChipset.h"
#include "match3/levels/chipsets/WeightCustomChipset.h"
#include "match3/levels/choice/LevelLosses.h"

namespace match3 {

PatternSettings ChipPatterns::Choose(const FieldData& data) {
    const bool hasGame = game::GameController::IsProgressLoaded();
    if (data.dynamicPassrateSettings.enabled) {
        // Without loaded progress the rate counts as 0, which gives the max values.
        float passrate = hasGame ? game::GameController::GetProgress().dynamicPassrateParametr : 0;
        return GetDynamicPassratePattern(passrate, data.dynamicPassrateSettings);
    }
    return GetPatternSettings(LevelLosses::Count(), data);
}

std::unique_ptr<IChipset> ChipPatterns::MakeChipset(ChipsetVersion version,
                                                    const std::vector<Fruit>& fruitlist) {
    std::unique_ptr<IChipset> chipset;
    switch (version) {
        case ChipsetVersion::CountWeight:
            chipset = std::make_unique<CountWeightChipset>();
            break;
        case ChipsetVersion::DefaultUpgrade:
            chipset = std::make_unique<WeightChipset>();
            break;
        default:
            chipset = std::make_unique<WeightCustomChipset>();
    }
    for (const Fruit& fruit : fruitlist) {
        chipset->AddChip(fruit.num, fruit.probability);
    }
    return chipset;
}

PatternSettings ChipPatterns::GetPatternSettings(int fails, const FieldData& data) {
    const PatternSettings* found = nullptr;
    for (const PatternSettings& pattern : data.patternlist) {
        // With thresholds 3, 5 and 10, seven losses pick 5; of two equal thresholds the first
        // stays.
        if (pattern.threshold <= fails && (!found || pattern.threshold > found->threshold)) {
            found = &pattern;
        }
    }
    // A pattern without fruits isn't replaced by the next lower one: the level's own settings
    // apply, with -1 as their threshold.
    if (found && !found->chipset.fruitlist.empty()) {
        return *found;
    }
    return {-1, {data.chipset, data.fruits}, data.rainbowProbability, data.capacity};
}

// Slow at both ends: 0.25 becomes 0.125, 0.5 stays, 0.75 becomes 0.875. It expects 0 to 1, hence
// the clamping before it.
static float EaseInOutQuad(float x) {
    return x < 0.5f ? 2 * x * x : 1 - (2 - 2 * x) * (2 - 2 * x) / 2;
}

PatternSettings ChipPatterns::GetDynamicPassratePattern(float passrate,
                                                        const DynamicPassrateSettings& settings) {
    float progress = engine::Clamp01(passrate);
    if (settings.ease == DynamicPassrateEase::InOutQuad) {
        progress = EaseInOutQuad(progress);
    }
    // From 30 down to 10, a rate of 0.25 gives 25; eased it is 0.125, and the 27.5 that follows is
    // rounded to the even 28.
    auto between = [progress](float most, float least) {
        return static_cast<int>(engine::RoundHalfEven(engine::Mix(most, least, progress)));
    };
    PatternSettings pattern;
    pattern.chipset.version = settings.fruitsProbability.version;
    for (const FruitProbability& fruit : settings.fruitsProbability.fruitsProbability) {
        pattern.chipset.fruitlist.push_back(
            {fruit.num, between(static_cast<float>(fruit.maxProbability),
                                static_cast<float>(fruit.minProbability))});
    }
    const core::MinMaxValue& rainbow = settings.rainbowProbability.rainbowProbability;
    pattern.rainbowProbability = {static_cast<float>(between(rainbow.max, rainbow.min)),
                                  settings.rainbowProbability.sides};
    pattern.capacity = between(static_cast<float>(settings.capacityProbability.max),
                               static_cast<float>(settings.capacityProbability.min));
    return pattern;
}

}  // namespace match3
