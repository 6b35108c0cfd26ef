#include "match3/levels/DynamicDifficultyController.h"

#include <algorithm>

#include "game/save/StorageController.h"
#include "match3/levels/DynamicDifficultySettings.h"
#include "match3/levels/LevelLoaderXML.h"
#include "startup/assets/AssetBundlesHelper.h"

namespace match3 {

using startup::AssetBundlesHelper;

FIELDS(DynamicDifficultyAttempts, a, d)
FIELDS(DynamicDifficultyData, start, attempts, forceHardMode)
FIELDS(DynamicDifficultySettings, _statsMaxCacheSize)
FIELDS(DynamicDifficultyController)

DynamicDifficultyData& DynamicDifficultyController::Saved() {
    return game::StorageController::Instance()->data->dynamicDifficultyData;
}

const DifficultySchema* DynamicDifficultyController::GetDifficultySchema() {
    constexpr const char* Name = "DifficultySchema";
    if (!schema) {
        if (auto text = AssetBundlesHelper::GetMatch3TextData("Levels", Name)) {
            schema = LevelLoaderXML::Parse<DifficultySchema>(*text, Name);
        }
    }
    return schema ? &*schema : nullptr;
}

// --- which file

static std::optional<DifficultyOverride> FindFile(const DifficultyOverrideGroup& group,
                                                  const std::string& levelId) {
    auto level = std::ranges::find(group.levels, levelId, &DifficultyOverrideLevel::levelId);
    if (level == group.levels.end()) {
        return std::nullopt;
    }
    return DifficultyOverride{levelId, group.fromLevel, group.toLevel, group.difficulty,
                              level->fileName};
}

std::optional<DifficultyOverride> DynamicDifficultyController::FindByAttempts(
    const DifficultyOverrideGroup& group, const std::string& levelId) const {
    std::optional<DifficultyOverride> file = FindFile(group, levelId);
    bool isMeant =
        file && std::ranges::any_of(group.attempts, [&](const auto& range) {
            auto sum = GetAttemptsForRange(group.fromLevel, group.toLevel, range.prevDifficulty);
            return sum && *sum >= range.minAttempts && *sum <= range.maxAttempts;
        });
    return isMeant ? file : std::nullopt;
}

std::optional<DifficultyOverride> DynamicDifficultyController::GetDifficultyOverride(
    const std::string& levelId, const std::string& schemaId) {
    const DifficultySchema* all = schemaId.empty() ? nullptr : GetDifficultySchema();
    if (!all) {
        return std::nullopt;
    }
    auto found = std::ranges::find(all->groups, schemaId, &DifficultyGroup::id);
    if (found == all->groups.end()) {
        return std::nullopt;
    }
    for (const DifficultyOverrideGroup& group : found->overrides) {
        if (auto file = FindByAttempts(group, levelId)) {
            DisableHardDifficulty();
            return file;
        }
    }
    if (!found->forceHardForNewDepositor || !Saved().forceHardMode) {
        return std::nullopt;
    }
    for (const DifficultyOverrideGroup& group : found->overrides) {
        auto file = FindFile(group, levelId);
        if (file && group.difficulty == HARD_DIFFICULTY) {
            return file;
        }
    }
    return std::nullopt;
}

// --- attempts

void DynamicDifficultyController::SaveLevelFails(int level, int fails,
                                                 const std::optional<DifficultyOverride>& played) {
    DynamicDifficultyData& saved = Saved();
    const DynamicDifficultyAttempts now{fails + 1,
                                        played ? played->difficulty : DEFAULT_DIFFICULTY};
    const int end = saved.start + static_cast<int>(saved.attempts.size());
    if (level >= saved.start && level < end) {
        saved.attempts[level - saved.start] = now;
    } else {
        if (level != end || saved.attempts.empty()) {
            saved.start = level;
            saved.attempts.clear();
        }
        saved.attempts.push_back(now);
    }
    auto* settings = AssetBundlesHelper::GetDynamicDifficultySettings();
    const int most = settings ? std::max(settings->StatsMaxCacheSize(), 0) : 0;
    const int tooMany = static_cast<int>(saved.attempts.size()) - most;
    if (tooMany > 0) {
        saved.attempts.erase(saved.attempts.begin(), saved.attempts.begin() + tooMany);
        saved.start += tooMany;
    }
}

std::optional<int> DynamicDifficultyController::GetAttemptsForLevel(int level,
                                                                    int difficulty) const {
    const DynamicDifficultyData& saved = Saved();
    const int index = level - saved.start;
    bool isKnown = index >= 0 && index < static_cast<int>(saved.attempts.size()) &&
                   saved.attempts[index].d == difficulty;
    return isKnown ? std::optional(saved.attempts[index].a) : std::nullopt;
}

std::optional<int> DynamicDifficultyController::GetAttemptsForRange(int from, int to,
                                                                    int difficulty) const {
    int sum = 0;
    for (int level = from; level <= to; ++level) {
        std::optional<int> attempts = GetAttemptsForLevel(level, difficulty);
        if (!attempts) {
            return std::nullopt;
        }
        sum += *attempts;
    }
    return sum;
}

// --- after the first purchase

void DynamicDifficultyController::EnableHardDifficulty() {
    Saved() = {};
    Saved().forceHardMode = true;
}

void DynamicDifficultyController::DisableHardDifficulty() {
    Saved().forceHardMode = false;
}

}  // namespace match3
