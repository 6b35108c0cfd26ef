/*
 * Collects figures about one attempt at a level and hands them to the analytics handlers.
 * StartMatch3 fills trackData with facts about the level and reports the load; events about moves,
 * boosters, purchases and bombs then add to it. EndMatch3 leads to Finish, which completes the
 * figures, sends them and calls ResetValues for the next attempt. The static entry points do
 * nothing without an instance, so the game can call them whether statistics exist or not.
 */
#include "match3/levels/statistics/Match3AnalyiticsController.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "analytics/AnalyticsController.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/settings/BoostersSettings.h"
#include "match3/board/FieldAssistant.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/EnergyBottle.h"
#include "match3/levels/choice/DynamicDifficultyController.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GeneralSettings.h"
#include "settings/TutorialStepIdSettings.h"

namespace match3 {

using analytics::AnalyticsController;
using analytics::ILevelHandler;
using core::BoosterType;
using core::DateTimeUtils;
using game::IAPHistory;

FIELDS(Match3AnalyiticsController)

static const game::StartStep createStatistics(game::GameStart::CreateLevelStatistics,
                                              [](game::Start) {
                                                  Match3AnalyiticsController::CreateInstance(true);
                                              });

// Takes a pointer to a method, so callers need not check for the instance themselves.
void Match3AnalyiticsController::Tell(void (Match3AnalyiticsController::*what)()) {
    if (HasInstance()) {
        (Instance()->*what)();
    }
}

void Match3AnalyiticsController::Init() {
    EventManager::AddHandler(this);
    if (auto* game = game::GameController::Instance()) {
        game->OnSoftReset.Add(this, &Match3AnalyiticsController::ResetValues);
    }
    ResetValues();
}

// Statistics know each of these, whether it was used or not.
void Match3AnalyiticsController::ResetValues() {
    // This empties the maps too, so the zero entries have to be put in afterwards.
    trackData = {};
    for (BoosterType type : {BoosterType::TwoBombs, BoosterType::Lightning,
                             BoosterType::DynamiteAndLightning, BoosterType::Hammer}) {
        trackData.boosterUsed[type] = 0;
        trackData.boosterUnlimitedUsed[type] = 0;
        trackData.boosterBought[type] = 0;
    }
    for (int radius = 0; radius < 4; ++radius) {
        trackData.bombs[radius] = 0;
    }
    // Only the kinds of currency are taken from the save; their amounts are ignored.
    for (const auto& [currency, count] : game::Saved<game::ProgressData>().Currency()) {
        trackData.currencyReceived[static_cast<int>(currency)] = 0;
    }
    // This is a reference to the saved history, so the zeros are written there and not just into
    // trackData. Figures must be taken by TakePurchases before a reset.
    IAPHistory& history = IAPHistory::Saved();
    history.Gross = 0;
    history.DepositsOnLvl = 0;
    history.DepositsBeforeLevel = 0;
    // Kept so that TakePurchases can tell a player who became a depositor since.
    depositorStateOnStart = history.IsDepositor();
}

// --- a level begins

void Match3AnalyiticsController::StartMatch3() {
    // Finish measures the duration from here.
    startTime = DateTimeUtils::GetCurrentTime();
    TakeLevel();
    const int level = trackData.levelId;
    // Only levels up to maxLevel send this step; level 7 sends "level_7_start".
    if (core::Settings::Get<settings::TutorialStepIdSettings>().maxLevel >= level) {
        AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence,
                                  engine::Format("level_{0}_start", level));
    }
    TakePurchases();
    AnalyticsController::Call(&ILevelHandler::LevelLoaded, trackData);
}

// No schema means no value at all, while a schema without a chosen difficulty gives the default.
static std::optional<int> DifficultyOf(const game::PlayedLevel& level) {
    if (level.difficultySchema.empty()) {
        return std::nullopt;
    }
    return level.difficulty ? level.difficulty->difficulty
                            : DynamicDifficultyController::DEFAULT_DIFFICULTY;
}

void Match3AnalyiticsController::TakeLevel() {
    const game::PlayedLevel& level = SessionAssistant::Level();
    const FieldData& board = FieldAssistant::Main().fieldData;
    // A level without balance data reports the values of a default LevelBalance.
    const settings::LevelBalance balance = level.balance.value_or(settings::LevelBalance());
    const auto* line = LevelLoadController::GetBalanceGroupByTypeAndKey(level.type, level.key);
    trackData.bundleVersion =
        core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt();
    trackData.levelVersion = balance.levelVersion;
    trackData.levelDate = DateTimeUtils::ParseIntDate(balance.levelDate);
    trackData.levelDifficulty = balance.complexity;
    trackData.typeId = line ? line->typeId : 0;
    trackData.type = level.type;
    trackData.key = level.key;
    trackData.levelId = level.number;
    trackData.isABLevel = level.IsABTest();
    trackData.ABGroupName = level.IsABTest() ? level.groupId : "";
    // The variant is read only for an A/B level, which therefore must have one.
    trackData.ABVariant = level.IsABTest() ? level.variant->id : 0;
    for (const Fruit& fruit : board.fruits) {
        // If a fruit is listed twice, emplace keeps the first probability.
        trackData.tilesRatio.emplace(fruit.num, fruit.probability);
    }
    // This is a starting value; OnChange replaces it with the bottle's own maximum.
    trackData.x_booster_speed = static_cast<float>(board.capacity);
    const game::Lives* lives = game::Lives::Instance();
    // -1 stands for no unlimited lives, so that it differs from a time of 0.
    trackData.unlimitedLives = lives && lives->IsInfiniteLives()
                                   ? static_cast<int>(lives->GetInfinityLivesTimeLeft())
                                   : -1;
    trackData.dynamicDifficulty = DifficultyOf(level);
    // The fraction is sent as a rounded whole percentage: 0.256 becomes 26.
    trackData.additionalEventProgress2 = static_cast<int>(
        std::lround(game::Saved<game::ProgressData>().dynamicPassrateParametr * 100));
}

void Match3AnalyiticsController::TakePurchases() {
    const IAPHistory& history = IAPHistory::Saved();
    trackData.isDepositor = history.IsDepositor();
    // True only if the player was no depositor at the previous check. The flag is then raised
    // below, so the next call reports false and the change is told once.
    trackData.newDepositor = trackData.isDepositor && !depositorStateOnStart;
    trackData.depositsCount = history.DepositsBeforeLevel + history.DepositsOnLvl;
    trackData.gross = history.Gross;
    depositorStateOnStart |= trackData.newDepositor;
}

void Match3AnalyiticsController::FirstMoveMaked() {
    AnalyticsController::Call(&ILevelHandler::LevelFirstMoveMaked, trackData);
}

// --- moves

// How far the goals are after a quarter of the moves, after half of them, and so on.
void Match3AnalyiticsController::StartLevel(int startMoves) {
    trackData.movesTotal = startMoves;
    trackData.movesStats.clear();
    for (int percent : {25, 50, 75, 100}) {
        // Halves go to the even number in the default rounding mode: 30 moves give steps at 8, 15,
        // 22 and 30, from 7.5, 15, 22.5 and 30.
        const int step = static_cast<int>(std::nearbyint(percent / 100.0 * startMoves));
        trackData.movesStats.push_back({.step = step, .percent = percent});
    }
    RecalculateMoveStats();
}

// Going from 30 to 29 counts one move spent, and from 5 to 8 three added. A rise from 0 counts as
// neither, so the first filling of the counter is not taken for extra moves.
void Match3AnalyiticsController::MovesChanged(int previous, int now) {
    if (now < previous) {
        trackData.movesSpent += previous - now;
    } else if (previous != 0) {
        trackData.movesAdded += now - previous;
    }
    RecalculateMoveStats();
}

void Match3AnalyiticsController::Collect(int, int, int, bool) {
    RecalculateMoveStats();
}

void Match3AnalyiticsController::RecalculateMoveStats() {
    const CollectLevelLogic* level = CollectLevelLogic::Played();
    // Once moves have been added the checkpoints stay as they are, since their steps were worked
    // out from the original number.
    if (!level || trackData.movesAdded > 0) {
        return;
    }
    const auto goals = level->GetMainTaskList();
    for (analytics::MoveStats& stats : trackData.movesStats) {
        // A checkpoint follows the goals until its step is passed and then keeps its last values.
        // One at step 8 is still updated with 8 moves spent, but no longer with 9.
        if (stats.step >= trackData.movesSpent) {
            // Only the first two goals are recorded, with 0 for one that the level lacks.
            stats.currentGoal1 = goals.empty() ? 0 : goals[0]->Collected();
            stats.currentGoal2 = goals.size() < 2 ? 0 : goals[1]->Collected();
        }
    }
}

// --- what helps

void Match3AnalyiticsController::BuyDeal(int price, int count) {
    trackData.movesAdded += count;
    trackData.coinsSpent += price;
    trackData.goldValue += price;
}

void Match3AnalyiticsController::BuyMovesDeal(int price, int count, const std::string&) {
    ++trackData.stepPurchases;
    BuyDeal(price, count);
}

void Match3AnalyiticsController::BuyLizzardDeal(int price, int count, const std::string&) {
    ++trackData.lizzardPurchases;
    BuyDeal(price, count);
}

static const game::BoostersSettings& Prices() {
    return core::Settings::Get<game::BoostersSettings>();
}

void Match3AnalyiticsController::UseBooster(BoosterType type, int count, Slot*) {
    trackData.boosterUsed[type] += count;
    // The value is counted on use, at the price of a single one; the coins were counted in
    // BuyBooster.
    trackData.goldValue += count * Prices().GetBoosterPriceSingle(type);
}

void Match3AnalyiticsController::BuyBooster(BoosterType type, int count) {
    trackData.boosterBought[type] += count;
    trackData.coinsSpent += Prices().GetBoosterPrice(type);
}

void Match3AnalyiticsController::UseUnlimitedBooster(BoosterType type, float seconds) {
    // The time replaces the earlier one and loses its fraction. The use is counted, but adds
    // nothing to goldValue.
    trackData.boosterUnlimitedUsed[type] = static_cast<int>(seconds);
    ++trackData.boosterUsed[type];
}

void Match3AnalyiticsController::NoobHelpBoosterUsed(BoosterType, int) {
    trackData.noobBoosterUsed = true;
    trackData.noobBoosterBought = true;
}

void Match3AnalyiticsController::OnChange(EnergyBottle& bottle) {
    trackData.x_booster_speed = bottle.MaxLiquid();
    trackData.x_booster_fill_count = bottle.Liquid();
}

void Match3AnalyiticsController::OnBomb(int radius, const IExplosion&, Slot*) {
    ++trackData.bombs[radius];
}

// --- ... and ends

void Match3AnalyiticsController::WinMatch3(const std::vector<settings::LevelReward>& rewards) {
    // The rewards must be stored before EndMatch3, because Finish sends the data and then resets
    // it.
    if (HasInstance()) {
        std::map<int, int>& received = Instance()->trackData.currencyReceived;
        // The zero entries go, so only currencies that were received are reported; two rewards of
        // one type are summed.
        received.clear();
        for (const settings::LevelReward& reward : rewards) {
            received[static_cast<int>(reward.type)] += reward.count;
        }
    }
    EndMatch3(End::Won);
}

void Match3AnalyiticsController::EndMatch3(End how) {
    // Finish reads the level being played, so it needs a session as well as the instance.
    if (HasInstance() && SessionAssistant::HasMain()) {
        Instance()->Finish(how);
    }
}

// How much of its goals was reached.
static float FinishRate(const std::vector<engine::Ref<CollectingTask>>& goals) {
    const float reached =
        std::accumulate(goals.begin(), goals.end(), 0.f, [](float sum, const auto& goal) {
            // A goal that needs nothing counts as reached, which also avoids dividing by zero.
            // Goals at 10 of 20 and 5 of 5 give (0.5 + 1) / 2 = 0.75; an empty list gives 0.
            return sum + (goal->Need() > 0 ? float(goal->Collected()) / goal->Need() : 1);
        });
    return goals.empty() ? 0 : reached / static_cast<float>(goals.size());
}

void Match3AnalyiticsController::Finish(End how) {
    trackData.completed = how == End::Won;
    trackData.exit = how == End::Left;
    // The clock may have been put back.
    const std::int64_t seconds = DateTimeUtils::GetCurrentTime() - startTime;
    trackData.duration = static_cast<int>(std::max<std::int64_t>(seconds, 0));
    // The number is the recorded fails, plus this attempt if it was won.
    trackData.levelAttemptsCount =
        game::LevelLines::Instance()->GetMatch3Fails(trackData.key, trackData.type) +
        (trackData.completed ? 1 : 0);
    // Without such a level logic, goals and finishRate keep their reset values.
    if (const CollectLevelLogic* level = CollectLevelLogic::Played()) {
        trackData.goals = level->GetMainTaskList();
        trackData.finishRate = FinishRate(trackData.goals);
    }
    // Purchases made during the level are taken in before the reports go out. The reset has to
    // come last, as it clears both trackData and the history's sums.
    TakePurchases();
    AnalyticsController::Call(&analytics::ILevelCompleteHandler::LevelComplete);
    AnalyticsController::Call(&ILevelHandler::LevelComplete, trackData);
    AnalyticsController::Call(&ILevelHandler::ProgressionEndLevel, trackData);
    ResetValues();
}

}  // namespace match3
