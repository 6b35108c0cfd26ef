/*
 * Checks the exact data of the events that reach the maker's server. A test reports something
 * through the game's analytics, Heard lets the game run until the device has no events left to
 * send, and the newest row of that name is read from the server's database. The expected texts
 * include the order of the fields and the values of those left unset, so renaming, moving or
 * adding a field changes them. The last test needs no game and checks the text made of goal
 * counts.
 */
#include "analytics/AnalyticsController.h"
#include "analytics/DTOAd.h"
#include "analytics/DTOBank.h"
#include "analytics/DTOLevel.h"
#include "analytics/DTOQuest.h"
#include "analytics/DTOTeam.h"
#include "engine/base/Database.h"
#include "game/products/DTOProduct.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/CoreSDK.h"
#include "statistics/maker/GoalProgress.h"
#include "tests/flow/WholeGame.h"

namespace statistics {

using analytics::AnalyticsController;
using core::BoosterType;
using core::SoftCurrencyType;
using engine::Json;

// What the maker's server hears of a player in the park.
class Maker : public flow::WholeGame {
protected:
    Maker() {
        StartServer();
        start.emplace(*this, "phone");
        EXPECT_TRUE(start->ReachesThePark());
    }

    // The last one of that name.
    std::string Heard(const std::string& name) {
        // The events go out while the game steps, so the database is read only after the queue has
        // emptied. Sorting by falling id makes the first row the latest.
        StepUntil([] { return sdk::CoreSDK::Device().GetNextEvents().empty(); });
        engine::Database book(folder.path / "accounts.db");
        const Json row =
            book.First("SELECT data FROM events WHERE name = ? ORDER BY id DESC", {name});
        return row["data"].Text();
    }

    std::optional<Start> start;
};

TEST_F(Maker, HearsOfEachKindOfEvent) {
    // Each currency has a numbered field: two Stars spent become curr_spent1, and a balance of
    // nine Materials becomes curr_bal3. Currencies that aren't given have no field, true is
    // written as 1, and the missing action id becomes "none".
    AnalyticsController::Call(&analytics::IQuestHandler::QuestComplete,
                              {.taskId = "t01",
                               .taskType = "Main",
                               .currencySpent = {{SoftCurrencyType::Stars, 2}},
                               .levelId = 4,
                               .locationUnlocked = true,
                               .currencyBalance = {{SoftCurrencyType::Materials, 9}}});
    EXPECT_EQ(Heard("event_quest"),
              R"({"mapLong":{"level_id":4,"location_unlocked":1,"curr_spent1":2,"curr_bal3":9},)"
              R"("mapDouble":{},"mapString":{"task_id":"t01","task_type":"Main",)"
              R"("task_action_id":"none"}})");
    AnalyticsController::Call(&analytics::IAdsHandler::Ad,
                              {.target = "Lives", .end = true, .rewardCount = 1, .levelId = 4});
    EXPECT_EQ(Heard("ad"),
              R"({"mapLong":{"end":1,"reward":1,"is_depositor":0,"level_id":4},"mapDouble":{},)"
              R"("mapString":{"target":"Lives","reward_type":"none","source_type_id":"none"}})");
    // This one has no end and no reward and must not be sent. The last row is therefore still the
    // one above, with level 4 and not 5.
    AnalyticsController::Call(&analytics::IAdsHandler::Ad, {.target = "Nothing", .levelId = 5});
    EXPECT_EQ(Heard("ad"),
              R"({"mapLong":{"end":1,"reward":1,"is_depositor":0,"level_id":4},"mapDouble":{},)"
              R"("mapString":{"target":"Lives","reward_type":"none","source_type_id":"none"}})");
    AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence, "level_1_win");
    // A step without a number is not sent, so the newest row remains that of "level_1_win" with
    // its number 13.
    AnalyticsController::Call(&analytics::ITutorialHandler::TutorialSequence, "nobody counts it");
    EXPECT_EQ(Heard("Tutorial"), R"({"mapLong":{"tutorial_step_id":13},"mapDouble":{},)"
                                 R"("mapString":{"tutorial_step":"level_1_win"}})");
    analytics::DTOBankOpen bank;
    // Lists are spread over fields counted from 1: the one segment becomes segment_1, and the two
    // offers become offers_showed_1 and offers_showed_2.
    bank.segments = {7};
    bank.offersShowed = {"a", "b"};
    bank.isAuto = "auto_open";
    AnalyticsController::Call(&analytics::IBankHandler::BankOpen, bank);
    EXPECT_EQ(Heard("BankOpen_New"),
              R"({"mapLong":{"level_id":0,"is_client_depositor":0,"segment_1":7,)"
              R"("special_offer_available":0,"time_to_end":-1},"mapDouble":{},)"
              R"("mapString":{"full_bundle_ver":"none","is_auto":"auto_open","trigger_id":"none",)"
              R"("trigger_source_id":"none","offers_showed_1":"a","offers_showed_2":"b"}})");
    analytics::DTOJoinTeam team;
    team.teamId = 12;
    team.members = 3;
    // The constant arrives as the text "joined_to_open", while the fields left unset arrive as 0
    // or "none".
    team.joinAction = team.JOINED_TO_OPEN;
    AnalyticsController::Call(&analytics::ITeamHandler::JoinTeam, team);
    EXPECT_EQ(Heard("JoinTeam"),
              R"({"mapLong":{"type_team":0,"team_id":12,"rating_team":0,"members":3,"level_id":1,)"
              R"("is_client_depositor":0,"leader_userid":0},"mapDouble":{},)"
              R"("mapString":{"bundle_ver":"12.1","join_action":"joined_to_open",)"
              R"("triggered_by":"none"}})");
}

TEST_F(Maker, HearsOfASignInAsSoonAsItIsKnownWhoItIs) {
    // The sign-in is reported while events are blocked, and a second passes before they are let
    // through. It has to be held back until then and not dropped, and it keeps the level 7 it was
    // reported with.
    sdk::CoreInteractor::SetEventsBlocked(true);
    AnalyticsController::Call(&analytics::IEnterHandler::ConnectToFacebook, 7);
    start->Wait(1);
    sdk::CoreInteractor::SetEventsBlocked(false);
    start->Wait(1);
    EXPECT_EQ(Heard("Connect_to_Facebook"),
              R"({"mapLong":{"level_id":7},"mapDouble":{},"mapString":{}})");
}

TEST_F(Maker, HearsOfLevelsAndProducts) {
    // One report that fills two events. The unused steps are 20 in total plus 5 added minus 12
    // spent, which makes 13 in both. Among the unlimited boosters, TwoBombs with 0 and Lightning
    // with 900 fill EventAvailable1 and EventAvailable4, and those not listed are -1, so 0 and
    // absent stay apart.
    const analytics::DTOLevel level{
        .levelVersion = 3,
        .levelId = 7,
        .completed = true,
        .movesTotal = 20,
        .movesSpent = 12,
        .movesAdded = 5,
        .boosterUnlimitedUsed = {{BoosterType::TwoBombs, 0}, {BoosterType::Lightning, 900}},
        .boosterUsed = {{BoosterType::Hammer, 2}, {BoosterType::TwoBombs, 1}},
        .movesStats = {{5, 25, 3}, {10, 50, 12}, {15, 75, 150}}};
    AnalyticsController::Call(&analytics::ILevelHandler::LevelComplete, level);
    // Boosters are split by when they are used: the two Hammers are counted in OnLvlBooster1 and
    // the one TwoBombs in BeforeLvlBooster1.
    EXPECT_EQ(Heard("EventsLevelAttempts"),
              R"({"mapLong":{"BundleVer":0,"IsTutorial":0,"TypeId":0,"LevelId":7,"Goal1":0,)"
              R"("Goal2":0,"Goal3":0,"Goal4":0,"TilesRec1":0,"TilesRec2":0,"TilesRec3":0,)"
              R"("TilesRec4":0,"StepsLim":20,"Completed":1,"AddSteps":0,"BoostsOnLvl":2,)"
              R"("BoostsBeforeLvl":0,"UnusedSteps":13,"GoldValue":0,"CoinsSpent":0,)"
              R"("NewDepositor":0,"CompletedType":1,"LevelVer":3,"Crown":-1,)"
              R"("IsDepositorClient":0,"BeforeLvlBooster1":1,"BeforeLvlBooster2":0,)"
              R"("BeforeLvlBooster3":0,"BeforeLvlBooster4":0,"OnLvlBooster1":2,"OnLvlBooster2":0,)"
              R"("OnLvlBooster3":0,"OnLvlBooster4":0,"EventAvailable1":0,"EventAvailable2":-1,)"
              R"("EventAvailable3":-1,"EventAvailable4":900,"EventAvailable5":-1},)"
              R"("mapDouble":{"Gross":0},"mapString":{"ABGroup":""}})");
    // Comes from the same report, so nothing new is sent here. Its names are spelled differently
    // from those above, and its boostsonlvl is 1 where BoostsOnLvl was 2, so the two can't be
    // compared field by field.
    EXPECT_EQ(Heard("LevelStats"),
              R"({"mapLong":{"levelid":7,"typeid":0,"boostsonlvl":1,"addsteps":1,"Completed":1,)"
              R"("crown":-1,"stepslim":20,"unusedsteps":13,"totalsteps":12,"IsDepositor":0,)"
              R"("totalgoal":0,"step25":0,"step50":0,"step75":0},"mapDouble":{},"mapString":{}})");
    // The amount stays positive when coins are spent, and the direction is told by the action
    // "Spend" alone.
    game::DTOProduct::Coins(90).At(5, "Location").For("moves", "match3").Report(game::Moved::Spent);
    EXPECT_EQ(Heard("EventsProductMovement"),
              R"({"mapLong":{"ProductAmount":90,"ProductBalance":300,"UserCost":300,"LevelId":1,)"
              R"("BundleVer":12,"IsDepositorClient":0,"SecondaryLevelId":0},"mapDouble":{},)"
              R"("mapString":{"ProductType":"Coins","Action":"Spend","TriggerId":"moves",)"
              R"("TriggerSourceId":"match3"}})");
}

TEST(GoalProgress, HasTwoDigitsAtLeast) {
    // The third number of each entry is the first goal and the fourth is the second. The counts 3,
    // 12 and 150 become "03,12,150": short ones are filled up with a zero, longer ones aren't cut,
    // and 0 becomes "00". The entries keep their order.
    const std::vector<analytics::MoveStats> moves{{5, 25, 3, 1}, {10, 50, 12, 2}, {15, 75, 150, 0}};
    EXPECT_EQ(GoalProgress(moves, &analytics::MoveStats::currentGoal1), "03,12,150");
    EXPECT_EQ(GoalProgress(moves, &analytics::MoveStats::currentGoal2), "01,02,00");
}

}  // namespace statistics
