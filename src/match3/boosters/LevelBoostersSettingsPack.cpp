/*
 * Finds which booster settings belong to a level, in lists that are told apart by a key.
 * GetElement searches through SelectElement and GetLevels, which answer null for an unknown key or
 * level, and then swaps an element marked as default for the shared one. The pointers lead into
 * the pack's own lists and last only as long as these stay unchanged.
 */
#include "match3/boosters/LevelBoostersSettingsPack.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "game/settings/ResourceManager.h"

namespace match3 {

using Pack = LevelBoostersSettingsPack;

FIELDS(Pack::LevelBoosterSettings, level, byDefault, boosterType, randomBooster, boosterCount,
       failsCount)
FIELDS(Pack::LevelBoosterSettingsList, key, value)
FIELDS(Pack, levelBoosterSettingsList)

BoosterType Pack::LevelBoosterSettings::GetBoosterType() const {
    static const std::vector randomBoosterTypes{BoosterType::TwoBombs, BoosterType::Lightning,
                                                BoosterType::DynamiteAndLightning};
    // A random booster is drawn anew at each call, so two calls on one element may differ; a
    // caller that needs the same kind twice must keep the answer.
    return randomBooster ? engine::Random::Rules().Pick(randomBoosterTypes) : boosterType;
}

const Pack::LevelBoosterSettings* Pack::GetElement(const std::string& key, int level) const {
    const LevelBoosterSettings* element = SelectElement(key, level);
    if (!element) {
        // An unknown key and a level that the key's list lacks both end here, and the message
        // names only the key.
        if (game::ResourceManager::GetGeneralSettings().DebugMode()) {
            engine::Log::Error("Not found :{0} in LevelBoosterSettingsList.", key);
        }
        return nullptr;
    }
    // The shared default is the first element of the first list, whatever key was asked for, so
    // that list must not be empty.
    return element->byDefault ? &levelBoosterSettingsList.front().value.front() : element;
}

const Pack::LevelBoosterSettings* Pack::SelectElement(const std::string& key, int level) const {
    const LevelBoosterSettingsList* levels = GetLevels(key);
    if (!levels) {
        return nullptr;
    }
    // Levels are compared by their number, not by their place in the list; of two with the same
    // number the first counts.
    auto element = std::ranges::find(levels->value, level, &LevelBoosterSettings::level);
    return element == levels->value.end() ? nullptr : &*element;
}

const Pack::LevelBoosterSettingsList* Pack::GetLevels(const std::string& key) const {
    auto levels = std::ranges::find(levelBoosterSettingsList, key, &LevelBoosterSettingsList::key);
    return levels == levelBoosterSettingsList.end() ? nullptr : &*levels;
}

int Pack::GetLevelsCount(const std::string& key) const {
    const LevelBoosterSettingsList* levels = GetLevels(key);
    return levels ? static_cast<int>(levels->value.size()) : 0;
}

}  // namespace match3
