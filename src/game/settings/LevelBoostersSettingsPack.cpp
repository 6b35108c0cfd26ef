/*
 * Finds the booster help for one level of a line. WhenRead() first unfolds entries that cover a
 * range into one entry per level, so that lookups can search for an exact level. GetElement()
 * builds on SelectElement() and GetLevels() and replaces an entry marked as default;
 * SelectElement() returns it as it stands.
 */
#include "game/settings/LevelBoostersSettingsPack.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "settings/GeneralSettings.h"

namespace game {

using Pack = LevelBoostersSettingsPack;

FIELDS(Pack::LevelBoosterSettings, level, upTo, byDefault, boosterType, randomBooster, boosterCount,
       failsCount)
FIELDS(Pack::LevelBoosterSettingsList, key, value)
FIELDS(Pack, levelBoosterSettingsList)

void Pack::WhenRead() {
    for (LevelBoosterSettingsList& levels : levelBoosterSettingsList) {
        std::vector<LevelBoosterSettings> each;
        // A copy on purpose: its level is counted up below, and each state of it is stored as an
        // entry.
        for (LevelBoosterSettings settings : levels.value) {
            constexpr int Most = 10'000;  // a digit too many must not fill all memory
            // Level 5 with upTo 8 becomes 5, 6, 7 and 8; with upTo 0 the maximum is 5 itself and
            // one entry remains. Clearing upTo makes each new entry stand for its own level only.
            const int last = std::max(settings.level, std::exchange(settings.upTo, 0));
            if (last > Most) {
                throw std::out_of_range(engine::Format("there is no level {0}", last));
            }
            for (; settings.level <= last; ++settings.level) {
                each.push_back(settings);
            }
        }
        levels.value = std::move(each);
    }
}

core::BoosterType Pack::LevelBoosterSettings::GetBoosterType() const {
    static const std::vector randomBoosterTypes{core::BoosterType::TwoBombs,
                                                core::BoosterType::Lightning,
                                                core::BoosterType::DynamiteAndLightning};
    // boosterType is ignored when randomBooster is set.
    return randomBooster ? engine::Random::Rules().Pick(randomBoosterTypes) : boosterType;
}

const Pack::LevelBoosterSettings* Pack::GetElement(const std::string& key, int level) const {
    const LevelBoosterSettings* element = SelectElement(key, level);
    if (!element) {
        // Only debug mode reports a missing entry; callers get null either way and must check for
        // it.
        if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
            engine::Log::Error("Not found :{0} in LevelBoosterSettingsList.", key);
        }
        return nullptr;
    }
    // The outer list can't be empty here, since an element was found in it, but the first line
    // must hold at least one level. The entry returned then carries that level's number, not the
    // one asked for.
    return element->byDefault ? &levelBoosterSettingsList.front().value.front() : element;
}

const Pack::LevelBoosterSettings* Pack::SelectElement(const std::string& key, int level) const {
    const LevelBoosterSettingsList* levels = GetLevels(key);
    return levels ? engine::FindIn(levels->value, level, &LevelBoosterSettings::level) : nullptr;
}

const Pack::LevelBoosterSettingsList* Pack::GetLevels(const std::string& key) const {
    return engine::FindIn(levelBoosterSettingsList, key, &LevelBoosterSettingsList::key);
}

int Pack::GetLevelsCount(const std::string& key) const {
    const LevelBoosterSettingsList* levels = GetLevels(key);
    // Counts unfolded entries: a single range from 1 to 50 counts as 50.
    return levels ? static_cast<int>(levels->value.size()) : 0;
}

}  // namespace game
