#include "match3/levels/statistics/Match3Internal.h"

#include <random>

#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"

namespace match3 {

namespace Preferences = engine::Preferences;

// A random UUID, version 4.
static std::string NewUuid() {
    constexpr std::string_view Pattern = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";
    constexpr std::string_view Digits = "0123456789abcdef";
    std::random_device chance;
    std::string id(Pattern);
    for (char& sign : id) {
        if (sign == 'x') {
            sign = Digits[chance() % 16];
        } else if (sign == 'y') {
            sign = Digits[8 + chance() % 4];
        }
    }
    return id;
}

std::string Match3Internal::GetLevelInfo(core::Match3Type levelType, const std::string& levelKey,
                                         int level) const {
    return engine::Format("{0}.{1}.{2}", engine::NameOf(levelType), levelKey, level);
}

std::string Match3Internal::GenerateActualId(core::Match3Type levelType,
                                             const std::string& levelKey, int level) {
    std::string id = NewUuid();
    Preferences::SetText(MATCH3_PREFIX + GetLevelInfo(levelType, levelKey, level), id);
    Preferences::FlushSoon();
    return id;
}

std::string Match3Internal::GetInternalId(core::Match3Type levelType, const std::string& levelKey,
                                          int level) {
    std::string id = Preferences::GetText(MATCH3_PREFIX + GetLevelInfo(levelType, levelKey, level));
    return id.empty() ? GenerateActualId(levelType, levelKey, level) : id;
}

void Match3Internal::ClearId(core::Match3Type levelType, const std::string& levelKey, int level) {
    std::string name = MATCH3_PREFIX + GetLevelInfo(levelType, levelKey, level);
    if (!Preferences::GetText(name).empty()) {
        Preferences::SetText(name, "");
        Preferences::FlushSoon();
    }
}

static core::Match3Type TypeNamed(const std::string& name) {
    std::optional<core::Match3Type> type = engine::ValueNamed<core::Match3Type>(name);
    if (!type) {
        engine::Log::Warning("The last level was of an unknown kind: {0}", name);
    }
    return type.value_or(core::Match3Type::Default);
}

LevelCondition Match3Internal::LastLevel() {
    if (!Preferences::Has(LAST_LEVEL) && !Preferences::Has(LAST_LEVEL_TYPE) &&
        !Preferences::Has(LAST_LEVEL_KEY)) {
        SetLastLevel({.match3Level = 1});
    }
    return {.match3Type = TypeNamed(Preferences::GetText(LAST_LEVEL_TYPE)),
            .match3TypeKey = Preferences::GetText(LAST_LEVEL_KEY),
            .match3Level = static_cast<int>(Preferences::GetWhole(LAST_LEVEL))};
}

void Match3Internal::SetLastLevel(const LevelCondition& level) {
    Preferences::SetText(LAST_LEVEL_TYPE, engine::NameOf(level.match3Type));
    Preferences::SetText(LAST_LEVEL_KEY, level.match3TypeKey);
    Preferences::SetWhole(LAST_LEVEL, level.match3Level);
    Preferences::FlushSoon();  // it is asked for when the game was closed in the middle of it
}

}  // namespace match3
