/*
 * Turns a finished level, the things collected in it and each product movement into what the SDK
 * takes. Attempts and product movements fill the SDK's own structs and go through WhenKnown, with
 * LogParams called by hand; the level's statistics and the collected tiles are MakerEvents and go
 * through Send, which does both. A finished level can give two events: the attempt, and the
 * statistics if any were kept.
 */
#include <algorithm>
#include <numeric>

#include "analytics/DTOCollect.h"
#include "analytics/DTOLevel.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/data/FieldText.h"
#include "game/products/DTOProduct.h"
#include "match3/goals/CollectingTask.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "sdk/core/CoreSDK.h"
#include "statistics/maker/GoalProgress.h"
#include "statistics/maker/KorvaneBackOfficeController.h"
#include "statistics/maker/KorvaneBackOfficeForbiddenProducts.h"

namespace statistics {

using analytics::DTOLevel;
using core::BoosterType;
using Controller = KorvaneBackOfficeController;

// Sent where there is no value, because 0 can be a real one, such as a streak step of 0.
constexpr int None = -1;

// Moves left at the end: with 20 at the start, 5 added and 22 spent it is 3.
static int UnusedSteps(const DTOLevel& level) {
    return level.movesTotal + level.movesAdded - level.movesSpent;
}

static int BoostersInLevel(const DTOLevel& level) {
    return level.BoostUsage(BoosterType::Hammer) + level.BoostUsage(BoosterType::CrossRocket) +
           level.BoostUsage(BoosterType::Glove);
}

// Seconds for which it cost nothing, when it was used so.
static int FreeFor(const DTOLevel& level, BoosterType type) {
    // A booster that is missing from the map and one with 0 seconds or less both give None, so a
    // positive number always means free use.
    const auto found = level.boosterUnlimitedUsed.find(type);
    return found != level.boosterUnlimitedUsed.end() && found->second > 0 ? found->second : None;
}

static void SetGoals(sdk::LevelAttemptInfo& info, const DTOLevel& level) {
    // The shorter list sets the end: goals beyond the SDK's slots are left out, and slots beyond
    // the level's goals keep what they had. TilesRec is written with the same index, so it needs a
    // slot for each one in Goals.
    for (std::size_t i = 0; i < std::min(info.Goals.size(), level.goals.size()); ++i) {
        info.Goals[i] = level.goals[i]->Need();
        info.TilesRec[i] = level.goals[i]->Collected();
    }
}

static void SetBoosters(sdk::LevelAttemptInfo& info, const DTOLevel& level) {
    info.BoostsOnLvl = BoostersInLevel(level);
    // The place in the list is the only thing that tells these counts apart, so the order must
    // stay. The last slot has nothing to report and is filled with Unset.
    info.OnLvlBoosters = {level.BoostUsage(BoosterType::Hammer),
                          level.BoostUsage(BoosterType::CrossRocket),
                          level.BoostUsage(BoosterType::Glove), level.helperBoosterSpawnedCount,
                          sdk::LevelAttemptInfo::Unset};
    // Read by place too: three counts of boosters, then the helper's id, which is not a count.
    info.BeforeLvlBoosters = {level.BoostUsage(BoosterType::TwoBombs),
                              level.BoostUsage(BoosterType::Lightning),
                              level.BoostUsage(BoosterType::DynamiteAndLightning),
                              level.usedHelperId, sdk::LevelAttemptInfo::Unset};
}

static sdk::LevelAttemptInfo Attempt(const DTOLevel& level) {
    sdk::LevelAttemptInfo info;
    info.BundleVersion = level.bundleVersion;
    info.LevelVer = level.levelVersion;
    info.LevelVerDateInUnixTime = core::DateTimeUtils::DateTimeToUnixTime(level.levelDate);
    info.ABGroup = level.ABGroupName;
    info.IsTutorial = level.isTutorial;
    info.TypeId = level.typeId;
    info.LevelId = level.levelId;
    info.StepsLim = level.movesTotal;
    info.Completed = level.completed;
    info.CompletedType = level.GetLevelCompletedType();
    info.AddSteps = level.stepPurchases;
    info.UnusedSteps = UnusedSteps(level);
    info.GoldValue = level.goldValue;
    info.CoinsSpent = level.coinsSpent;
    info.NewDepositor = level.newDepositor;
    info.Gross = level.gross;
    info.SetDepositorClient(level.isDepositor);
    info.Crown = level.streakStep.value_or(None);
    // Five values known by their place: unlimited lives, difficulty, then the free seconds of the
    // three boosters in the same order as in BeforeLvlBoosters. A missing difficulty goes as -1.
    info.EventAvailable = {level.unlimitedLives, level.dynamicDifficulty.value_or(None),
                           FreeFor(level, BoosterType::TwoBombs),
                           FreeFor(level, BoosterType::Lightning),
                           FreeFor(level, BoosterType::DynamiteAndLightning)};
    SetGoals(info, level);
    SetBoosters(info, level);
    return info;
}

void Controller::LevelComplete(const DTOLevel& level) {
    // The struct is built now and copied into the function below, since the sending may wait for
    // later frames when the level's data may be gone.
    const sdk::LevelAttemptInfo info = Attempt(level);
    LogParams("NativeLevelAttempts", info.toCustomParams());
    WhenKnown([info] { sdk::CoreSDK::SendLevelAttemptEvent(info); });
    // Without statistics there are no quarters to sum or name, so the second event is left out.
    if (!level.movesStats.empty()) {
        SendLevelStats(level);
    }
}

// How far the first two goals were after each quarter of the moves.
void Controller::SendLevelStats(const DTOLevel& level) {
    using analytics::MoveStats;
    // Each counter is paired with the number of its goal, counted from 1. They must stay in rising
    // order, because the loop below stops at the first goal that the level doesn't have.
    constexpr std::pair<int MoveStats::*, int> Goals[] = {{&MoveStats::currentGoal1, 1},
                                                          {&MoveStats::currentGoal2, 2}};
    // Leaving the level comes before completing it: with both flags set, Completed is 2. The
    // boosters and added moves go only as yes or no here, while the attempt has the number of
    // boosters.
    MakerEvent event("LevelStats", {{"levelid", level.levelId},
                                    {"typeid", level.typeId},
                                    {"boostsonlvl", BoostersInLevel(level) > 0},
                                    {"addsteps", level.movesAdded > 0},
                                    {"Completed", level.exit        ? 2
                                                  : level.completed ? 1
                                                                    : 0},
                                    {"crown", level.streakStep.value_or(None)},
                                    {"stepslim", level.movesTotal},
                                    {"unusedsteps", UnusedSteps(level)},
                                    {"totalsteps", level.movesSpent},
                                    {"IsDepositor", level.isDepositor}});
    int total = 0;
    // One sum for each entry of the statistics, starting at 0.
    std::vector<int> sums(level.movesStats.size());
    for (const auto& [collected, number] : Goals) {
        // With a single goal the first round passes (1 < 1 is false) and the second stops (1 < 2),
        // so goal2 and tilesrec2 are not in the event at all.
        if (std::ssize(level.goals) < number) {
            break;
        }
        const int need = level.goals[static_cast<std::size_t>(number - 1)]->Need();
        total += need;
        event.Put(
            {{number == 1 ? "goal1" : "goal2", need},
             {number == 1 ? "tilesrec1" : "tilesrec2", GoalProgress(level.movesStats, collected)}});
        // Adds this goal's counts to the sums in place. If the first goal had 3, 7, 12, 20 and the
        // second 1, 2, 5, 9, the sums end as 4, 9, 17, 29.
        std::ranges::transform(
            sums, level.movesStats, sums.begin(),
            [&](int sum, const MoveStats& stats) { return sum + stats.*collected; });
    }
    // Known only after the loop, and it covers only the goals counted there; a third goal of the
    // level is not in it.
    event.Put({{"totalgoal", total}});
    for (std::size_t i = 0; i < sums.size(); ++i) {
        // The name comes from the entry's own percent, so an entry at 25 becomes "step25". The
        // sums have the same order as movesStats, which lets one index serve both.
        event.params.PutInt(engine::Format("step{0}", level.movesStats[i].percent), sums[i]);
    }
    Send(event);
}

void Controller::Collect(const analytics::DTOCollect& collected) {
    constexpr int Bombs = 20;  // their numbers begin above it
    MakerEvent event("Collect",
                     {{"level_id", collected.levelId}, {"type_id", collected.levelTypeId}});
    for (const auto& [tile, count] : collected.tilesCollected) {
        // Tiles count from 0 in the game and from 1 in the event: tile 0 is "Tile1".
        event.params.PutInt(engine::Format("Tile{0}", tile + 1), count);
    }
    for (const auto& [bomb, count] : collected.bombsCollected) {
        // The remainder takes the offset away, so bomb 23 becomes "Bomb3". No 1 is added here,
        // unlike for tiles and pairs.
        event.params.PutInt(engine::Format("Bomb{0}", bomb % Bombs), count);
    }
    for (const auto& [pair, count] : collected.mixBomb) {
        // Both halves of a pair count from 0, so (0, 2) becomes "Bomb1Bomb3".
        event.params.PutInt(engine::Format("Bomb{0}Bomb{1}", pair.first + 1, pair.second + 1),
                            count);
    }
    // This pair has a counter of its own outside mixBomb, and it is sent even when it is 0.
    event.params.PutInt("Bomb5Bomb5", collected.rainbowsMixed);
    Send(event);
}

void Controller::ProductMovements(const game::DTOProduct& product) {
    // Asked first, so a product that isn't reported is neither logged nor queued.
    if (!core::Settings::Get<KorvaneBackOfficeForbiddenProducts>().Reports(product)) {
        return;
    }
    // There may be no level controller; the secondary level is then Unset. It is read now and not
    // when the event is sent, so a level that starts meanwhile can't change it.
    const auto* level = match3::Match3AnalyiticsController::Instance();
    const sdk::ProductMovementInfo info{
        .ProductType = product.productName,
        .ProductAmount = product.amount,
        .ProductBalance = product.product_balance,
        .Action = engine::NameOf(product.action),
        .TriggerId = product.triggerId,
        .TriggerSourceId = product.triggerSourceId,
        .UserCost = product.userCost,
        .LevelId = product.levelId,
        .SecondaryLevelId = level ? level->trackData.typeId : sdk::ProductMovementInfo::Unset,
        .BundleVersion = product.bundleVer,
        .IsDepositorClient = product.isDepositorClient};
    LogParams("EventProductMovemens", info.toCustomParams());
    WhenKnown([info] { sdk::CoreSDK::SendProductMovementEvent(info); });
}

}  // namespace statistics
