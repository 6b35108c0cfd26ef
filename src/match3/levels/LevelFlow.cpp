/*
 * Carries the player on when a level is won, left, or was cut off by the game closing. A win goes
 * through CompleteMatch3Level, which pays the rewards, moves the played line forward, and then
 * does what depends on the new level: boosters, passrate, streaks, analytics and tutorials. Two
 * start steps work on the saved progress: one fills in how long each line is, the other charges
 * for an unfinished level and then completes a won one whose rewards were still saved. Most of the
 * state is shared through ProgressData, LevelLines and LevelLoadController, so the order of the
 * calls matters.
 */
#include "match3/levels/LevelFlow.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOLevel.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/FUEController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/achievements/Achievements.h"
#include "game/achievements/SocialServices.h"
#include "game/products/DTOProduct.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "game/settings/ABGroups.h"
#include "game/settings/BoostersSettings.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/choice/DynamicDifficultyController.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "sdk/modules/RefferalsManager.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"

namespace match3 {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;
using core::Match3Type;
using game::DTOProduct;
using game::LevelLines;
using game::ProgressData;
using game::Purse;
using game::Saved;
using settings::LevelReward;

// --- how far the player has come

// Unless the settings say how far a line goes, it goes as far as its list.
static void CountLevels() {
    auto& settings = core::Settings::Get<settings::GameSettings>();
    for (const settings::LevelBalanceGroup& line : LevelLoadController::BalanceGroups()) {
        if (!settings::FindLine(settings.MaxMatch3Levels(), line.type, line.key)) {
            // A list of 30 levels gives 31, an empty one gives 1.
            int end = static_cast<int>(line.levels.size()) + 1;
            settings.AddMaxMatch3Level(line.type, line.key, end);
        }
    }
}

static const game::StartStep countLevels(game::GameStart::CountLevels,
                                         [](game::Start) { CountLevels(); });

// Moves the main line on by one. The fails are handed to the difficulty controller first, while
// Match3Level still names the level they belong to and before they go back to 0. On winning level
// 12, achievements, leaderboard and referrals get 12, while the save already holds 13.
void AddMatch3Level() {
    ProgressData& progress = Saved<ProgressData>();
    if (auto* difficulty = DynamicDifficultyController::Instance()) {
        difficulty->SaveLevelFails(progress.Match3Level, progress.Fails,
                                   game::Place::Level().difficulty);
    }
    int old = progress.Match3Level++;
    progress.Fails = 0;
    if (auto* achievements = game::Achievements::Instance()) {
        achievements->LevelComleted(old);
    }
    game::SocialServices::PostLevelToLeaderBoard(old);
    sdk::RefferalsManager::CountWonLevel(old);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    LevelLines::Instance()->Mathc3LevelChanged({old, old + 1});
}

static void AdvancePlayedLine() {
    // The four types listed keep their level and fails in LevelLines, found by key; any other type
    // moves the main line.
    switch (LevelLoadController::Match3Type) {
        case Match3Type::Additional:
        case Match3Type::Event:
        case Match3Type::Training:
        case Match3Type::Business: {
            settings::AdditionalMatch3Data& line = LevelLines::Instance()->GetMatch3Data(
                LevelLoadController::LevelKey, LevelLoadController::Match3Type);
            ++line.level;
            line.fails = 0;
            break;
        }
        default:
            AddMatch3Level();
    }
}

// Some are given when the level is reached from which they can be used.
static void AddBoostersReward() {
    // IsNewBoosterUnlocked fills in `type`, which has no value before, so it must stay the first
    // operand and `type` may be read only after it returned true. It is asked about the level
    // already moved on to, hence the call after AdvancePlayedLine: winning level 9 asks about 10.
    constexpr int Given = 3;
    game::Boosters& boosters = *game::Boosters::Instance();
    core::BoosterType type;
    if (!boosters.BoostersSettings->IsNewBoosterUnlocked(Saved<ProgressData>().Match3Level, type) ||
        LevelLoadController::Match3Type != Match3Type::Default) {
        return;
    }
    boosters.AddBooster(type, Given);
    if (auto* achievements = game::Achievements::Instance()) {
        achievements->BoosterUnlocked(type);
    }
    game::FUEController::ScheduleFUE(game::FUEController::GetUnlockBoosterFUEKey(type));
    // The count is read after AddBooster, so the report shows the stock with the three new ones in
    // it.
    DTOProduct::Of(AnalyticsConstants::GetProductByBooster(type), Given,
                   boosters.GetBoosterCount(type))
        .InLevel()
        .Report(game::Moved::Given);
}

static void ReportLevelSet() {
    const int next = LevelLoadController::CurrentLevel + 1;
    const std::string group = game::ABGroups::GetABTestGroupId();
    // The test is looked up for the level that comes next, not the one just won. Without a variant
    // for it the group is reported as empty and the variant as 0, even if the player belongs to a
    // group.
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
    // Without a main board there is no level to ask, so nothing stops the passrate from moving.
    const FieldData* level =
        FieldAssistant::HasMain() ? &FieldAssistant::Main().fieldData : nullptr;
    return level && level->dynamicPassrateSettings.disableStep;
}

// How hard the main line is for the player: levels look at it when they choose their pieces.
void SetDynamicPassrate(const std::string& key, Match3Type type, bool win) {
    if (type == Match3Type::Default && key.empty() && !LevelStopsPassrate()) {
        float step = core::Settings::Get<settings::GameSettings>().dynamicPassrateStep;
        float& passrate = Saved<ProgressData>().dynamicPassrateParametr;
        // A win adds a step and a loss takes one away, kept within 0 and 1. With a step of 0.1, a
        // win at 0.95 gives 1, and a loss at 0.05 gives 0.
        passrate = std::clamp(passrate + (win ? step : -step), 0.f, 1.f);
    }
}

// --- a level ends

void CompleteMatch3Level(const std::vector<LevelReward>& rewards) {
    // Set before the trial check, so a trial level counts as completed too, though it pays nothing
    // and moves no line.
    LevelLoadController::played.Completed = true;
    if (game::Place::Level().isTrial) {
        return;
    }
    ProgressData& progress = Saved<ProgressData>();
    Purse& purse = *Purse::Instance();
    // Emptied before the line moves on, because AddMatch3Level saves. Rewards still in that save
    // would be taken for unpaid at the next start, and the level completed a second time.
    progress.wonRewards.clear();
    for (const LevelReward& reward : rewards) {
        // A currency that the purse lacks is logged and passed over; the other rewards are still
        // paid.
        if (!purse.HasCurrency(reward.type)) {
            engine::Log::Error("The level pays {0}, which the player can't have",
                               engine::NameOf(reward.type));
            continue;
        }
        purse.AddCurrency(reward.count, reward.type, game::IgnoreSave::Yes, game::InvokeUpdate::No);
        DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(reward.type), reward.count,
                       purse.GetCurrency(reward.type))
            .InLevel()
            .Report(game::Moved::Won);
    }
    // From here on the order counts: the booster reward reads the level that this call has just
    // raised.
    AdvancePlayedLine();
    AddBoostersReward();
    SetDynamicPassrate(LevelLoadController::LevelKey, LevelLoadController::Match3Type, true);
    ++progress.WinningStreak;
    progress.LosingStreak = 0;
    ++LevelLines::Instance()->sessionAttempts;
    ReportLevelSet();
    if (auto* tutorials = game::FUEController::Instance()) {
        tutorials->TryScheduleNewFUE();
    }
    // Comes last, so listeners find the rewards paid, the line moved and the streaks up to date.
    OnLevelWon();
}

void QuitMatch3Level() {
    Show::Come(Show::Turn::Left);
    if (story::ActionManager* scenes = story::ActionManager::Instance()) {
        scenes->Pause(false);
    }
    // LevelLines hears that the level is over before SaveAll, so the save is made after the player
    // has left it and not in the middle.
    LevelLines::Instance()->Match3LevelStarted(false);
    LevelLines::Instance()->Match3Entered(false);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    game::Place::ToPark();
}

// --- the game was closed before it ended

// An event's own currency is counted once the event is there, and that comes later.
static void CountSaved(core::SoftCurrencyType type) {
    ProgressData& progress = Saved<ProgressData>();
    if (!progress.HasCurrency(type) && progress.HasRawCurrency(type)) {
        progress.SetHiddenCurrency(0, type);
    }
}

// In the middle of a level: that counts as a failed attempt.
static void ChargeInterruptedLevel() {
    ProgressData& progress = Saved<ProgressData>();
    // The two flags are separate because entering costs nothing yet. A level entered but not begun
    // is reported as aborted, and no life is taken. Each flag is cleared once handled, so that the
    // same attempt isn't charged again.
    if (progress.Match3Entered) {
        AnalyticsController::Call(&analytics::ILevelHandler::LevelAbort);
        progress.Match3Entered = false;
    }
    if (progress.Match3LevelStarted) {
        progress.Match3LevelStarted = false;
        // The type is saved as its name, so it is compared as text. This kind of event pays with
        // leaves in place of a heart, and its currency has to be counted before Leaves::Pay.
        if (progress.mlt == engine::NameOf(Match3Type::EventWithOwnCurrency)) {
            CountSaved(core::SoftCurrencyType::SeamlessAnimal);
            Leaves::Pay();
        } else {
            game::Lives::Instance()->TrySubstractHeart();
        }
        LevelLines& lines = *LevelLines::Instance();
        lines.wasLoadedFromMatch3 = true;
        // The attempt is added to the fails of the line that was played: 2 become 3.
        lines.SetMatch3Fails(progress.mk, lines.GetMatch3Fails(progress.mk) + 1);
    }
}

// While a won level still showed what it brought.
static void CompleteInterruptedLevel() {
    const ProgressData& progress = Saved<ProgressData>();
    // A copy, not a reference: CompleteMatch3Level clears progress.wonRewards before it goes
    // through the list it was given, and would find nothing to pay.
    const std::vector<LevelReward> rewards = progress.wonRewards;
    if (rewards.empty()) {
        return;
    }
    const LevelLines& lines = *LevelLines::Instance();
    const settings::AdditionalMatch3Data* line = lines.GetMatch3Data(progress.mk);
    // CompleteMatch3Level reads Place::Level() for the trial check and the difficulty, so the
    // level has to be set first. A key without a line of its own means the main line.
    game::Place::SetLevel(lines.Next(line ? line->type : Match3Type::Default, progress.mk));
    // Done before completing, since a reward whose currency the purse doesn't have is skipped
    // there.
    for (const LevelReward& reward : rewards) {
        CountSaved(reward.type);
    }
    CompleteMatch3Level(rewards);
}

// Charging comes first, as completing sets the fails to 0 and moves the line on; a fail added
// after that would count against a level not yet played.
static const game::StartStep endInterruptedLevel(game::GameStart::EndInterruptedLevel,
                                                 [](game::Start) {
                                                     ChargeInterruptedLevel();
                                                     CompleteInterruptedLevel();
                                                 });

}  // namespace match3
