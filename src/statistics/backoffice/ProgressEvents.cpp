/*
 * Turns the course of levels, quests and tournaments into start and finish events. Level handlers
 * go through ProgressStart or ProgressFinish, which build on LevelProgress and that on
 * NewProgress; quests and tournaments begin at NewProgress directly. A progress type tells apart
 * the several events that one level causes. Handlers share match3Internal, which supplies the id
 * of a level and remembers the last one loaded, so that LevelAbort can report it later. The
 * numbered slots mean different things at the start and at the finish, so check both before moving
 * one.
 */
#include <algorithm>
#include <functional>

#include "analytics/AnalyticsConstants.h"
#include "analytics/DTOLevel.h"
#include "analytics/DTOQuest.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "events/EventController.h"
#include "events/piggybank/PiggyBankEventItem.h"
#include "events/streak/StreakEventItem.h"
#include "events/tournaments/TournamentEventItem.h"
#include "game/LevelLines.h"
#include "match3/goals/CollectingTask.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/GeneralSettings.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"

// Levels, quests and tournaments: each begins with one event and ends with another.

namespace statistics {

using analytics::AnalyticsConstants;
using analytics::DTOLevel;
using analytics::DTOQuest;
using core::BoosterType;
using engine::Json;
using match3::LevelCondition;

namespace {

// What an event tells of a level or quest.
enum Progress {
    // A start event, sent by LevelSet, and by LevelLoaded for level 1.
    BecameNext = AnalyticsConstants::GS_PROGRESS_TYPE_GET,
    WasOpened = AnalyticsConstants::GS_PROGRESS_TYPE_OPEN,
    Began = AnalyticsConstants::GS_PROGRESS_TYPE_START,
    Ended = AnalyticsConstants::GS_PROGRESS_TYPE_FINISH,
    // A second finish event, which follows Ended when the level was completed.
    WasWon = AnalyticsConstants::GS_PROGRESS_TYPE_CLAIM,
    TournamentEnded = AnalyticsConstants::GS_PROGRESS_TYPE_RANK
};

// Start, finish and the remembered last level all use this same triple, so they ask match3Internal
// for the id in the same terms.
LevelCondition Which(const DTOLevel& level) {
    return {.match3Type = level.type, .match3TypeKey = level.key, .match3Level = level.levelId};
}

// Null when none of them runs. One that is over may still be listed.
template <class T>
T* Running(std::initializer_list<const char*> keys) {
    // The order of the keys is their rank: the first one with a running event wins, and later ones
    // aren't looked at.
    for (const char* key : keys) {
        T* event = events::EventController::Find<T>(key);
        if (event && !event->Ended()) {
            return event;
        }
    }
    return nullptr;
}

void SetPiggyBank(EventParams& event) {
    using Bank = events::PiggyBankEventItem;
    // The plain bank goes before the super one. With neither running, slot 14 is left alone.
    if (const auto* bank = Running<Bank>({AnalyticsConstants::GS_PARAM_PIGGY_BANK_KEY,
                                          AnalyticsConstants::GS_PARAM_SUPER_PIGGY_BANK_KEY})) {
        event.SetResource(14, AnalyticsConstants::GS_PARAM_PIGGY_BANK_BALANCE, bank->Balance());
    }
}

// What each goal of the level is, and a number for it. There is room for three.
void SetGoals(EventParams& event, int level,
              const std::function<int(const match3::LevelTask&)>& count) {
    // The goals take slots 2, 3 and 4, between the moves in 1 and the bundle version in 5. Of four
    // goals the last is dropped; with one goal, 3 and 4 stay as they were.
    constexpr int FirstSlot = 2;
    constexpr int Most = 3;
    const auto* kinds = core::Settings::Find<match3::TaskDataBase>();
    const auto goals = match3::LevelLoadController::PeekLevelTasks(level);
    for (int i = 0; i < std::min<int>(Most, goals.size()); ++i) {
        // Without the task settings the goal still gets its number, only with an empty name.
        event.SetAttribute(FirstSlot + i, kinds ? kinds->GetNameByID(goals[i].id) : "",
                           count(goals[i]));
    }
}

int CollectedFor(const match3::LevelTask& task, const DTOLevel& level) {
    // Entries of the list may be null, so each is tested before its id is read. A goal that isn't
    // found counts as 0 collected.
    const auto goal = std::ranges::find_if(
        level.goals, [&](const auto& one) { return one && one->TargetId == task.id; });
    return goal == level.goals.end() ? 0 : (*goal)->Collected();
}

}  // namespace

const events::TournamentPart* OstrelBackofficeAnalyticsController::Table(
    events::TournamentType type) {
    // Null means either that no tournament runs or that the running one gave no part for this
    // type; callers needn't tell the two apart.
    const auto* tournaments =
        Running<events::TournamentEventItem>({AnalyticsConstants::GS_PARAM_TOURNAMENT_KEY});
    return tournaments ? tournaments->GetTournamentPartByType(type) : nullptr;
}

void OstrelBackofficeAnalyticsController::SetTournaments(EventParams& event) {
    // Day, week and month have the fixed slots 13, 14 and 15 for the table's id, and three further
    // on, 16 to 18, for position and scores. A player with only a weekly table gets attributes 14
    // and 17 and resource 17.
    int slot = 13;
    for (const events::TournamentType type : TournamentTypes) {
        if (const events::TournamentPart* table = Table(type)) {
            // The id is the name of the slot, and so is the position below; the values are just 0.
            event.SetAttribute(slot, table->Id, 0);
            event.SetAttribute(slot + 3, std::to_string(table->Position), 0);
            event.SetResource(slot + 3, std::string(engine::NameOf(type)) + "_scores",
                              table->Scores);
        }
        // Counted on even without a table, or the week would slip into the day's slot.
        ++slot;
    }
}

EventParams OstrelBackofficeAnalyticsController::NewProgress(const EventKind& kind, int type) {
    EventParams event = NewEvent(kind);
    // Levels and tournaments keep this category. SetQuest replaces it, so it has to run after
    // this.
    event.Set({{"category_type", "Match3"}, {"progress_type", std::to_string(type)}});
    return event;
}

static void SetBundleVersion(EventParams& event) {
    // Slot 5 is the same for levels and quests, and comes right after the three slots for goals.
    event.SetAttribute(5, "bundle_ver",
                       core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt());
}

// --- levels

EventParams OstrelBackofficeAnalyticsController::LevelProgress(const EventKind& kind, int type,
                                                               const LevelCondition& level) {
    EventParams event = NewProgress(kind, type);
    // The category joins type and key, while the number of the level stands apart in keyname. The
    // keyid is the attempt's id from match3Internal, so it has to be fetched before ClearId is
    // called for the level.
    event.Set({{"category_id",
                engine::Format("{0}_{1}", engine::NameOf(level.match3Type), level.match3TypeKey)},
               {"keyid", match3Internal.GetInternalId(level.match3Type, level.match3TypeKey,
                                                      level.match3Level)},
               {"keyname", std::to_string(level.match3Level)},
               {"quest_order_id", 1}});
    SetBundleVersion(event);
    return event;
}

void OstrelBackofficeAnalyticsController::ProgressStart(int type, const DTOLevel& level) {
    EventParams event = LevelProgress(ProgressStartEventParams, type, Which(level));
    // This is the balance of the current level, not one looked up by the level passed in. Without
    // one the moves are 0.
    const settings::LevelBalance* balance = match3::LevelLoadController::CurrLevelBalance();
    event.SetAttribute(1, "Moves", balance ? balance->steps : 0);
    // At the start a goal's number is how many are asked for; ProgressFinish puts the number
    // collected in the same slots.
    SetGoals(event, level.levelId, std::mem_fn(&match3::LevelTask::count));
    event.SetAttribute(7, "Tickets", 0);
    event.SetAttribute(8, AnalyticsConstants::GS_LEVEL_VERSION, level.levelVersion);
    // Read back from the event, so that slot 9 and keyid can't differ. The finish event uses slot
    // 9 for the number of attempts instead.
    event.SetAttribute(9, event.json["keyid"].Text(), 0);
    // The group comes from the level data itself, so SetTestGroup, which writes the same slot,
    // isn't called for levels.
    event.SetAttribute(10, level.ABGroupName, level.ABVariant);
    // Without a streak step slot 12 isn't touched, which keeps "no streak" apart from step 0.
    if (level.streakStep) {
        event.SetAttribute(12, AnalyticsConstants::GS_STREAK_LEVEL, *level.streakStep);
    }
    Add(std::move(event));
}

// Coins have a slot of their own; the first of all other currencies has the next.
static void SetReceived(EventParams& event, const std::map<int, int>& received) {
    constexpr int Coins = static_cast<int>(core::SoftCurrencyType::Coins);
    // Slot 6 is written even when no coins came in, with "0". Coins go as text, the other
    // currency's amount as a number.
    const auto coins = received.find(Coins);
    event.SetAttribute(6, "1", std::to_string(coins == received.end() ? 0 : coins->second));
    // The map is sorted by currency number, so the first other currency is the one with the lowest
    // number. If 50 coins and 3 of currency 7 came in, slot 6 says "1" and "50", slot 7 says "7"
    // and 3. Any further currency is left out.
    const auto other =
        std::ranges::find_if(received, [](const auto& one) { return one.first != Coins; });
    // With nothing but coins, slot 7 says "0" and 0.
    const auto [currency, amount] =
        other == received.end() ? std::pair<const int, int>(0, 0) : *other;
    event.SetAttribute(7, std::to_string(currency), amount);
}

static int StateOf(const DTOLevel& level) {
    // Leaving is tested first, so a level that was left counts as aborted whatever completed says.
    return level.exit        ? AnalyticsConstants::GS_PROGRESS_STATUS_ABORT
           : level.completed ? AnalyticsConstants::GS_PROGRESS_STATUS_SUCCESS
                             : AnalyticsConstants::GS_PROGRESS_STATUS_FAILURE;
}

// The colours are counted from 1 there; the tenth is none of them.
static void SetFruit(EventParams& event, const std::map<int, int>& tilesRatio) {
    constexpr int Colours = 6;
    constexpr int Tenth = 10;
    for (const auto& [piece, ratio] : tilesRatio) {
        // Pieces 0 to 5 become fruit 1 to 6 and piece 10 stays fruit 10. Pieces 6 to 9 and those
        // above 10 are passed over.
        if (piece < Colours || piece == Tenth) {
            const int number = piece == Tenth ? piece : piece + 1;
            event.Set({{engine::Format("fruit{0}_probabilty", number), ratio}});
        }
    }
}

void OstrelBackofficeAnalyticsController::ProgressFinish(int type, const DTOLevel& level) {
    EventParams event = LevelProgress(ProgressFinishEventParams, type, Which(level));
    // The test for 0 keeps the division defined. Multiplying first gives a percentage: a count of
    // 3 at a speed of 4 makes 75.
    const float fill =
        level.x_booster_speed == 0 ? 0 : level.x_booster_fill_count * 100 / level.x_booster_speed;
    // The rate comes as a fraction and leaves as text with two decimals: 0.5 becomes "50.00%".
    event.Set({{"finish_rate", engine::Format("{0:F2}%", level.finishRate * 100)},
               {"state", StateOf(level)},
               {"bonus_fill_factor", fill}});
    // Same goals and same order as in ProgressStart, since both take them from the level number;
    // only the count differs.
    SetGoals(event, level.levelId,
             [&](const match3::LevelTask& task) { return CollectedFor(task, level); });
    // Here the moves that were used; in the start event the same slot holds the moves the level
    // grants.
    event.SetAttribute(1, "Moves", level.movesSpent);
    SetReceived(event, level.currencyReceived);
    event.SetAttribute(8, AnalyticsConstants::GS_LEVEL_VERSION, level.levelVersion);
    event.SetAttribute(9, AnalyticsConstants::GS_LEVEL_ATTEMPTS_COUNT, level.levelAttemptsCount);
    event.SetAttribute(10, level.ABGroupName, level.ABVariant);
    event.SetAttribute(11, AnalyticsConstants::GS_PARAM_TOURNAMENT_SCORES, level.tournament_scores);
    if (level.streakStep) {
        event.SetAttribute(12, AnalyticsConstants::GS_STREAK_LEVEL, *level.streakStep);
    }
    event.SetResource(11, "BoosterHammer", level.BoostUsage(BoosterType::Hammer));
    event.SetResource(12, "5", level.stepPurchases);
    event.SetResource(13, "1", level.coinsSpent);
    // Tournaments write attributes 13 to 18 and resources 16 to 18, the piggy bank resource 14, so
    // neither touches the slots filled above.
    SetTournaments(event);
    SetPiggyBank(event);
    SetFruit(event, level.tilesRatio);
    Add(std::move(event));
}

void OstrelBackofficeAnalyticsController::LevelSet(const DTOLevel& level) {
    EventParams event = NewEvent(SetLevelEventParams);
    event.Set(
        {{"level_id", level.levelId},
         {AnalyticsConstants::GS_LEVEL_TYPE_ID, AnalyticsConstants::GetLevelTypeId(level.type)}});
    Add(std::move(event));
    // One call makes two events: the new level itself first, then its progress as the next one to
    // play.
    ProgressStart(BecameNext, level);
}

void OstrelBackofficeAnalyticsController::LevelOpened(const DTOLevel& level) {
    ProgressStart(WasOpened, level);
}

// Nobody has won a level before the first one.
void OstrelBackofficeAnalyticsController::LevelLoaded(const DTOLevel& level) {
    // LevelAbort has no level passed to it and reads this one back, so it must be set whenever a
    // level is loaded.
    match3Internal.SetLastLevel(Which(level));
    // For later levels LevelSet sends BecameNext. So loading level 1 makes two events here,
    // loading level 2 only one.
    if (level.levelId == 1) {
        ProgressStart(BecameNext, level);
    }
    ProgressStart(Began, level);
}

void OstrelBackofficeAnalyticsController::LevelComplete(const DTOLevel& level) {
    // A win sends two finish events that differ in the progress type, first Ended, then WasWon. A
    // loss sends the first alone.
    ProgressFinish(Ended, level);
    if (level.completed) {
        ProgressFinish(WasWon, level);
    } else {
        // Only after ProgressFinish, which still needs the id for its event. A completed level
        // keeps its id here.
        match3Internal.ClearId(level.type, level.key, level.levelId);
    }
}

// The last run ended in the middle of a level.
void OstrelBackofficeAnalyticsController::LevelAbort() {
    // Copied, and used for the event as well as for clearing the id at the end.
    const LevelCondition level = match3Internal.LastLevel();
    const int fails =
        game::LevelLines::Instance()->GetMatch3Fails(level.match3TypeKey, level.match3Type);
    EventParams event = LevelProgress(ProgressFinishEventParams, Ended, level);
    // No level data exists for this case, so only what is known goes in: the abort, no coins, no
    // hammer used, and the count of fails as the number of attempts. Goals, moves and fruit stay
    // as the kind made them.
    event.Set({{"state", AnalyticsConstants::GS_PROGRESS_STATUS_ABORT}});
    event.SetAttribute(6, "1", "0");
    event.SetAttribute(9, AnalyticsConstants::GS_LEVEL_ATTEMPTS_COUNT, fails);
    event.SetResource(11, "BoosterHammer", 0);
    SetTournaments(event);
    SetPiggyBank(event);
    // Filed under the previous session, because that is when the level was played.
    Add(std::move(event), Session::Last);
    // Last, as LevelProgress above has to find the id first.
    match3Internal.ClearId(level.match3Type, level.match3TypeKey, level.match3Level);
}

// --- tournaments

void OstrelBackofficeAnalyticsController::TournamentEnd(const analytics::DTOTournamentEnd&) {
    // The argument isn't used: the standings come from the running event through SetTournaments.
    // The category stays the one from NewProgress.
    EventParams event = NewProgress(ProgressFinishEventParams, TournamentEnded);
    event.SetAttribute(6, "1", "0");
    SetTournaments(event);
    if (const auto* streak =
            Running<events::StreakEventItem>({AnalyticsConstants::GS_PARAM_STREAK_KEY})) {
        // Asked of the streak event itself, as there is no level here whose streakStep could tell
        // it.
        event.SetAttribute(12, AnalyticsConstants::GS_STREAK_LEVEL, streak->CurrentLevel());
    }
    Add(std::move(event));
}

// --- quests

static void SetQuest(EventParams& event, const DTOQuest& quest) {
    using core::SoftCurrencyType;
    // Only the first currency spent is reported. A quest that cost nothing is reported as 0 stars,
    // which also avoids reading the beginning of an empty list.
    const auto spent = quest.currencySpent.empty()
                           ? std::pair<const SoftCurrencyType, int>(SoftCurrencyType::Stars, 0)
                           : *quest.currencySpent.begin();
    // Replaces the category from NewProgress. The keyid is built from the task alone, so start and
    // finish of a quest match without match3Internal: type 3 and task 17 give "Quest_3_17".
    event.Set({{"category_type", "Quest"},
               {"category_id", quest.taskType},
               {"keyid", engine::Format("Quest_{0}_{1}", quest.taskType, quest.taskId)},
               {"keyname", quest.taskId},
               {"quest_order_id", 1}});
    SetBundleVersion(event);
    event.SetAttribute(7, AnalyticsConstants::GetProductByCurrency(spent.first).second,
                       spent.second);
}

void OstrelBackofficeAnalyticsController::QuestStart(const DTOQuest& quest) {
    EventParams event = NewProgress(ProgressStartEventParams, Began);
    SetQuest(event, quest);
    Add(std::move(event));
}

void OstrelBackofficeAnalyticsController::QuestComplete(const DTOQuest& quest) {
    EventParams event = NewProgress(ProgressFinishEventParams, Ended);
    SetQuest(event, quest);
    // There is no failing a quest here, so the rate and the state are fixed. The 0 coins in slot 6
    // are fixed as well.
    event.Set({{"finish_rate", "100%"}, {"state", AnalyticsConstants::GS_PROGRESS_STATUS_SUCCESS}});
    event.SetAttribute(6, "1", "0");
    SetPiggyBank(event);
    Add(std::move(event));
}

}  // namespace statistics
