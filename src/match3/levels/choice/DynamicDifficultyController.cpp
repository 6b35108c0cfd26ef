/*
 * Records how many attempts won levels took and chooses replacement files from those sums. The
 * record is one unbroken run of levels in the player's save, where an entry's position gives its
 * level. A lookup compares the sums with the ranges in the schema, and only when none fits does it
 * consider the hard mode that a first purchase switches on. A fitting range ends that mode, so
 * asking for a file can change the save.
 */
#include "match3/levels/choice/DynamicDifficultyController.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/data/Content.h"
#include "game/GameSteps.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/SavePart.h"
#include "match3/levels/choice/DynamicDifficultySettings.h"
#include "match3/levels/files/LevelLoaderXML.h"

namespace match3 {

FIELDS(DynamicDifficultySettings, _statsMaxCacheSize)
FIELDS(DynamicDifficultyController)

static const game::SavePart<settings::DynamicDifficultyData> dynamicDifficultyData(
    "dynamicDifficultyData");

static const game::StartStep createDynamicDifficulty(
    game::GameStart::CreateDynamicDifficulty,
    [](game::Start) { DynamicDifficultyController::CreateInstance(true); });

settings::DynamicDifficultyData& DynamicDifficultyController::Saved() {
    return game::Saved<settings::DynamicDifficultyData>();
}

const settings::DifficultySchema* DynamicDifficultyController::GetDifficultySchema() {
    constexpr const char* Name = "DifficultySchema";
    // Once parsed, the schema stays for the life of this object. A failed read leaves it unset, so
    // the next call tries again.
    if (!schema) {
        if (auto text = engine::Content::Read("settings_levels:Levels/DifficultySchema.xml")) {
            schema = LevelLoaderXML::Parse<settings::DifficultySchema>(*text, Name);
        }
    }
    return schema ? &*schema : nullptr;
}

// --- which file

static std::optional<settings::DifficultyOverride> FindFile(
    const settings::DifficultyOverrideGroup& group, const std::string& levelId) {
    auto* level =
        engine::FindIn(group.levels, levelId, &settings::DifficultyOverrideLevel::levelId);
    if (!level) {
        return std::nullopt;
    }
    return settings::DifficultyOverride{levelId, group.fromLevel, group.toLevel, group.difficulty,
                                        level->fileName};
}

std::optional<settings::DifficultyOverride> DynamicDifficultyController::FindByAttempts(
    const settings::DifficultyOverrideGroup& group, const std::string& levelId) const {
    std::optional<settings::DifficultyOverride> file = FindFile(group, levelId);
    bool isMeant =
        file && std::ranges::any_of(group.attempts, [&](const auto& range) {
            // The sum covers the group's own levels, not the one being asked for. If levels 10 to
            // 12 took 2, 1 and 4 attempts at the wanted difficulty, the sum is 7 and fits a range
            // of 5 to 8. One level without a matching record makes the range fail.
            auto sum = GetAttemptsForRange(group.fromLevel, group.toLevel, range.prevDifficulty);
            return sum && *sum >= range.minAttempts && *sum <= range.maxAttempts;
        });
    return isMeant ? file : std::nullopt;
}

std::optional<settings::DifficultyOverride> DynamicDifficultyController::GetDifficultyOverride(
    const std::string& levelId, const std::string& schemaId) {
    const settings::DifficultySchema* all = schemaId.empty() ? nullptr : GetDifficultySchema();
    auto* found =
        all ? engine::FindIn(all->groups, schemaId, &settings::DifficultyGroup::id) : nullptr;
    if (!found) {
        return std::nullopt;
    }
    // The first group that fits wins, so their order in the schema matters.
    for (const settings::DifficultyOverrideGroup& group : found->overrides) {
        if (auto file = FindByAttempts(group, levelId)) {
            DisableHardDifficulty();
            return file;
        }
    }
    // Hard mode counts only for schema groups that allow it. The attempt ranges are ignored from
    // here on: the level needs just a file in a group of the hardest difficulty.
    if (!found->forceHardForNewDepositor || !Saved().forceHardMode) {
        return std::nullopt;
    }
    for (const settings::DifficultyOverrideGroup& group : found->overrides) {
        auto file = FindFile(group, levelId);
        if (file && group.difficulty == HARD_DIFFICULTY) {
            return file;
        }
    }
    return std::nullopt;
}

// --- attempts

void DynamicDifficultyController::SaveLevelFails(
    int level, int fails, const std::optional<settings::DifficultyOverride>& played) {
    settings::DynamicDifficultyData& saved = Saved();
    // The win itself is an attempt too, so a level won without fails counts as 1.
    const settings::DynamicDifficultyAttempts now{fails + 1,
                                                  played ? played->difficulty : DEFAULT_DIFFICULTY};
    // With start 10 and three entries, end is 13. Level 11 replaces its entry and 13 is appended,
    // but 20 would leave a gap, so the record begins again at 20.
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
    auto* settings = core::Settings::Find<DynamicDifficultySettings>();
    const int most = settings ? std::max(settings->StatsMaxCacheSize(), 0) : 0;
    const int tooMany = static_cast<int>(saved.attempts.size()) - most;
    if (tooMany > 0) {
        saved.attempts.erase(saved.attempts.begin(), saved.attempts.begin() + tooMany);
        // The start moves along with the erased entries, or the rest would be read as belonging to
        // earlier levels. Five entries from level 10 with a limit of 3 become three from level 12.
        saved.start += tooMany;
    }
}

std::optional<int> DynamicDifficultyController::GetAttemptsForLevel(int level,
                                                                    int difficulty) const {
    const settings::DynamicDifficultyData& saved = Saved();
    const int index = level - saved.start;
    // A level played at another difficulty counts as unknown, since its attempts say nothing about
    // the one asked for.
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
    // The whole record goes, which also resets the flag, so the flag has to be set afterwards.
    // Without old attempts the ranges that need them no longer fit and can't end hard mode at
    // once.
    Saved() = {};
    Saved().forceHardMode = true;
}

void DynamicDifficultyController::ResultTransaction(shop::IAPProduct*, shop::TXN_RESULT result,
                                                    const std::string&, const std::string&, bool) {
    const auto& bought = game::IAPHistory::Saved().GetItems();
    // One product bought once means a first purchase. This relies on the history containing the
    // purchase by the time the handler is called.
    if (result == shop::TXN_RESULT::Authorized && bought.size() == 1 &&
        bought[0].PurchaseCount == 1) {
        EnableHardDifficulty();
    }
}

void DynamicDifficultyController::DisableHardDifficulty() {
    Saved().forceHardMode = false;
}

}  // namespace match3
