/*
 * Keeps the player's place on the lines of levels and settles what follows when a level is won,
 * left, or cut short by closing the game. The main line's numbers lie directly in the progress,
 * those of other lines in records found by key and type. A win pays its rewards, moves the line
 * on, updates the streaks and reports the next level. It reads the played line from the static
 * fields of LevelLoadController, so these must be set first.
 */
#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLevel.h"
#include "engine/data/FieldText.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "game/products/DTOProduct.h"
#include "match3/board/FieldAssistant.h"
#include "match3/hud/HUDController.h"
#include "match3/levels/DynamicDifficultyController.h"
#include "match3/levels/LevelLoadController.h"
#include "settings/levels/LevelLists.h"

namespace game {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;
using core::Match3Type;
using match3::LevelLoadController;
using settings::AdditionalMatch3Data;
using settings::LevelReward;

static bool IsMainLine(const std::string& key, Match3Type type) {
    return type == Match3Type::Default && key.empty();
}

// --- where the player is on each line

int GameController::GetMatch3Level(const std::string& key, Match3Type type) const {
    return IsMainLine(key, type) ? GetMatch3Level() : GetMatch3Data(key, type).level;
}

// Numbers out of range are ignored without a sign, and the maximum itself is out of range: with a
// maximum of 100, 1 to 99 are stored. Neither a save nor Mathc3LevelChanged follows.
void GameController::SetMatch3Level(int level) {
    int last =
        settings::ResourceManager::GetGameSettings().GetMaxMatch3Level(Match3Type::Default, "");
    if (level > 0 && level < last) {
        GetProgress().Match3Level = level;
    }
}

AdditionalMatch3Data* GameController::GetMatch3Data(const std::string& key) const {
    return GetProgress().GetMatch3Data(key);
}

AdditionalMatch3Data& GameController::GetMatch3Data(const std::string& key, Match3Type type) const {
    return GetProgress().GetMatch3Data(key, type);
}

// By the key alone a line may have no record, so the lookup gives a pointer; -1 can't be mistaken
// for a line without fails.
int GameController::GetMatch3Fails(const std::string& key) const {
    if (key.empty()) {
        return GetMatch3Fails();
    }
    const AdditionalMatch3Data* line = GetMatch3Data(key);
    return line ? line->fails : -1;
}

int GameController::GetMatch3Fails(const std::string& key, Match3Type type) const {
    return IsMainLine(key, type) ? GetMatch3Fails() : GetMatch3Data(key, type).fails;
}

void GameController::SetMatch3Fails(const std::string& key, int fails) {
    if (key.empty()) {
        GetProgress().Fails = fails;
    } else if (AdditionalMatch3Data* line = GetMatch3Data(key)) {
        line->fails = fails;
    }
}

void GameController::SetMatch3Fails(const std::string& key, Match3Type type, int fails) {
    (IsMainLine(key, type) ? GetProgress().Fails : GetMatch3Data(key, type).fails) = fails;
}

// --- a level ends

static void ReportLevelReward(const LevelReward& reward, int balance) {
    using game::DTOProduct;
    DTOProduct paid =
        DTOProduct::InLevel(AnalyticsConstants::GetProductByCurrency(reward.type), reward.count);
    paid.product_action_id = AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD;
    paid.product_balance = balance;
    paid.action = AnalyticsConstants::ProductMovementAction::Received;
    AnalyticsController::Call(&analytics::IProductHandler::ProductMovements, paid);
}

void GameController::CompleteMatch3Level(const std::vector<LevelReward>& rewards) {
    // The saved rewards go first: CompleteInterruptedLevel pays whatever is still listed there, so
    // leaving them would pay the same win again.
    GetProgress().wonRewards.clear();
    for (const LevelReward& reward : rewards) {
        if (!HasCurrency(reward.type)) {
            engine::Log::Error("The level pays {0}, which the player can't have",
                               engine::NameOf(reward.type));
            continue;
        }
        // Asks for neither a save nor an event per reward. The balance is read after the addition,
        // so 50 coins and a reward of 20 are reported as 70.
        AddCurrency(reward.count, reward.type, IgnoreSave::Yes, InvokeUpdate::No);
        ReportLevelReward(reward, GetCurrency(reward.type));
    }
    // Awaits Match3AnalyiticsController: empty its abGroupName and abGroupVariant.
    AdvancePlayedLine();
    AddBoostersReward();
    SetDynamicPassrate(LevelLoadController::LevelKey, LevelLoadController::Match3Type, true);
    ++GetProgress().WinningStreak;
    GetProgress().LosingStreak = 0;
    ++sessionAttempts;
    LevelLoadController::Completed = true;
    ReportLevelSet();
    // Awaits FUEController: TryScheduleNewFUE().
}

// The records of the four named types only count up and forget their fails. Any other type moves
// the main line, which also saves and raises an event.
void GameController::AdvancePlayedLine() {
    switch (LevelLoadController::Match3Type) {
        case Match3Type::Additional:
        case Match3Type::Event:
        case Match3Type::Training:
        case Match3Type::Business: {
            AdditionalMatch3Data& line =
                GetMatch3Data(LevelLoadController::LevelKey, LevelLoadController::Match3Type);
            ++line.level;
            line.fails = 0;
            break;
        }
        default:
            AddMatch3Level();
    }
}

void GameController::AddMatch3Level() {
    // Must come before the changes below, as it hands on the level just won and the fails it took.
    if (auto* difficulty = match3::DynamicDifficultyController::Instance()) {
        difficulty->SaveLevelFails(GetMatch3Level(), GetMatch3Fails(),
                                   LevelLoadController::CurrentDifficultyOverride);
    }
    // The old number is kept for the event: after level 41 is won, it carries 41 and 42. The save
    // is asked for before listeners hear of it.
    int old = GetProgress().Match3Level++;
    GetProgress().Fails = 0;
    StorageController::Instance()->SaveAll(FromMatch3::No);
    Mathc3LevelChanged({old, old + 1});
}

// CurrentLevel is the level just won, so 41 reports 42. The group is named only when that next
// level has a variant for it; otherwise the report carries an empty group and variant 0.
void GameController::ReportLevelSet() const {
    const int next = LevelLoadController::CurrentLevel + 1;
    const std::string group = GetABTestGroupId();
    auto variant = LevelLoadController::GetABTestVariant(LevelLoadController::Match3Type,
                                                         LevelLoadController::LevelKey, group,
                                                         LevelLoadController::LevelName(next));
    AnalyticsController::Call(&analytics::ILevelHandler::LevelSet,
                              {.levelId = next,
                               .key = LevelLoadController::LevelKey,
                               .type = LevelLoadController::Match3Type,
                               .ABGroupName = variant ? group : "",
                               .ABVariant = variant ? variant->id : 0});
}

static bool LevelStopsPassrate() {
    const match3::FieldData* level =
        match3::FieldAssistant::HasMain() ? match3::FieldAssistant::Main().fieldData : nullptr;
    return level && level->dynamicPassrateSettings.disableStep;
}

// How hard the main line is for the player: levels look at it when they choose their pieces.
void GameController::SetDynamicPassrate(const std::string& key, Match3Type type, bool win) {
    if (IsMainLine(key, type) && !LevelStopsPassrate()) {
        float step = settings::ResourceManager::GetGameSettings().dynamicPassrateStep;
        float& passrate = GetProgress().dynamicPassrateParametr;
        // With a step of 0.1, a win at 0.95 gives 1 and a loss at 0.05 gives 0.
        passrate = std::clamp(passrate + (win ? step : -step), 0.f, 1.f);
    }
}

void GameController::QuitMatch3Level() {
    match3::HUDController::HideHUD();
    match3::HUDController::HideAllAlice();
    // Awaits ActionManager: let it go on.
    Match3LevelStarted(false);
    Match3Entered(false);
    // Both flags are cleared before this save. Otherwise ChargeInterruptedLevel would find them
    // set later and charge a level that was left in the regular way.
    StorageController::Instance()->SaveAll(FromMatch3::Yes);
    if (flow::SceneLoader* scenes = flow::SceneLoader::Instance()) {
        scenes->LoadMainScene();
    }
}

// The game was closed while a won level still showed what it brought.
void GameController::CompleteInterruptedLevel() {
    // A copy, because CompleteMatch3Level clears wonRewards before it walks through the list it
    // was given.
    const std::vector<LevelReward> rewards = GetProgress().wonRewards;
    if (rewards.empty()) {
        return;
    }
    const std::string& key = GetProgress().mk;
    const AdditionalMatch3Data* line = GetMatch3Data(key);
    // CompleteMatch3Level reads the line from these fields. The number is fetched before the line
    // moves on, so it is that of the won level.
    LevelLoadController::LevelKey = key;
    LevelLoadController::Match3Type = line ? line->type : Match3Type::Default;
    LevelLoadController::CurrentLevel = GetMatch3Level(key, LevelLoadController::Match3Type);
    CompleteMatch3Level(rewards);
}

// The game was closed in the middle of a level: that counts as a failed attempt.
void GameController::ChargeInterruptedLevel() {
    ProgressData& progress = GetProgress();
    // A level that was opened but not started is only reported; it costs no life and adds no fail.
    if (progress.Match3Entered) {
        AnalyticsController::Call(&analytics::ILevelHandler::LevelAbort);
        progress.Match3Entered = false;
    }
    if (progress.Match3LevelStarted) {
        progress.Match3LevelStarted = false;
        if (progress.mlt != engine::NameOf(Match3Type::EventWithOwnCurrency)) {
            TrySubstractHeart();
        }
        wasLoadedFromMatch3 = true;
        // For a line without a record, -1 becomes 0 here and the setter then drops it.
        SetMatch3Fails(progress.mk, GetMatch3Fails(progress.mk) + 1);
    }
}

}  // namespace game
