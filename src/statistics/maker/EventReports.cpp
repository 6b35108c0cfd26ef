/*
 * Turns the game's analytics into events for the back office. A handler takes one data object,
 * copies its fields into a MakerEvent under the names the reports use, and ends in a single Send.
 * Static helpers build what related events have in common, and the handlers add the rest with Put.
 * A purchase is the exception, as it also goes to the SDK by a way of its own. Event and parameter
 * names are not uniform: the same field may be called level_id in one event and LevelId in
 * another, so a helper fits only the events that already use it.
 */
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOBank.h"
#include "analytics/DTOBattlePassProgress.h"
#include "analytics/DTOBattlePassWindow.h"
#include "analytics/DTOBuyIap.h"
#include "analytics/DTOChasingLuckData.h"
#include "analytics/DTODailyTask.h"
#include "analytics/DTODiceEventAfterRollData.h"
#include "analytics/DTOEventToyShop.h"
#include "analytics/DTOLineProgress.h"
#include "analytics/DTOLineShowUp.h"
#include "analytics/DTOMonthlyOfferGetReward.h"
#include "analytics/DTOPiggyBank.h"
#include "analytics/DTOSpecialEventOpen.h"
#include "analytics/DTOSpecialEventProgress.h"
#include "analytics/DTOSpecialEventShowUp.h"
#include "analytics/DTOSpinPurchase.h"
#include "analytics/DTOTeam.h"
#include "analytics/DTOTeamTournament.h"
#include "analytics/DTOTournament.h"
#include "analytics/DTOVelmPartyTask.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "sdk/core/CoreSDK.h"
#include "settings/GeneralSettings.h"
#include "shop/purchases/IAPProduct.h"
#include "shop/purchases/IPaymentHandler.h"
#include "statistics/maker/KorvaneBackOfficeController.h"

namespace statistics {

using analytics::AnalyticsWords;
using Controller = KorvaneBackOfficeController;

// Under the names that most events use.
static MakerEvent& PutPlayer(MakerEvent& event, const analytics::AnalyticsBaseParameters& player) {
    // Changes the event it is given and returns that same one, so callers need an event with a
    // name of its own to pass in. Events that send the bundle as full_bundle_ver, or leave it out,
    // cannot use this.
    return event.Put({{"level_id", player.levelId},
                      {"is_client_depositor", player.isClientDepositor},
                      {"bundle_ver", player.bundleVersion}});
}

// --- purchases

void Controller::ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                                   const std::string&, const std::string&, bool) {
    // Failed or cancelled purchases are not reported from here; BankPurchase and the like send
    // their result along instead.
    if (result != shop::TXN_RESULT::Authorized) {
        return;
    }
    const shop::IAPProduct& product = *data.iapProduct;
    // This takes price, currency and key from the product, while BuyIAP_v2 below takes price and
    // name from the data, so the two reports of one purchase need not show the same values.
    const sdk::Purchase purchase{.Price = product.GetPrice(),
                                 .Currency = product.GetIsoCurrencyCode(),
                                 .ProductId = product.Key,
                                 .TransactionId = data.transactionId,
                                 .TriggerId = data.sourceId,
                                 .TriggerSourceId = data.sourceTypeId};
    // Captured by value, because the function handed over may run after this method has returned
    // and its locals are gone.
    WhenKnown([purchase] { sdk::CoreSDK::SendPurchase(purchase); });
    // Written at once, whether or not the purchase has gone out yet.
    engine::Log::Info("Bo Purchase {0},{1},{2},{3},{4},{5}", purchase.Price, purchase.Currency,
                      purchase.ProductId, purchase.TransactionId, purchase.TriggerId,
                      purchase.TriggerSourceId);
    Send({"BuyIAP_v2",
          {{"Price", data.price},
           {"ProductId", data.purchaseName},
           {"TriggerId", data.sourceId},
           {"TriggerSourceId", data.sourceTypeId},
           {"LevelId", data.levelId},
           {"IsFirstDeposit", data.newDepositor}}});
}

// --- the bank and its offers

static MakerEvent Bank(const char* name, const analytics::DTOBankContext& bank) {
    // The start of all bank and offer events except Multioffer. PutEach adds a parameter for each
    // segment, named after the pattern, so the number of parameters varies with the player.
    MakerEvent event(name, {{"level_id", bank.levelId},
                            {"is_client_depositor", bank.isClientDepositor},
                            {"full_bundle_ver", bank.fullBundleVer}});
    return event.PutEach("segment_{0}", bank.segments);
}

// Serves BankOpen and BankPurchase as well, whose data must therefore be usable as a
// DTOBankOpenMore. Put returns a reference to the temporary event that Bank made; returning by
// value copies it out before that one is gone, so the return type must not become a reference.
static MakerEvent Opened(const char* name, const analytics::DTOBankOpenMore& bank) {
    return Bank(name, bank)
        .Put({{"special_offer_available", bank.specialOfferAvailable},
              {"time_to_end", bank.timeToEnd},
              {"is_auto", bank.isAuto},
              {"trigger_id", bank.triggerId},
              {"trigger_source_id", bank.triggerSourceId}});
}

// For offers seen and offers bought alike. A parameter added here appears in both events.
static MakerEvent Offer(const char* name, const analytics::DTOOfferShowUp& offer) {
    return Bank(name, offer)
        .PutEach("offers_showed_{0}", offer.offersShowed)
        .Put({{"time_to_end", offer.timeToEnd}, {"is_auto", offer.isAuto}});
}

void Controller::BankOpen(const analytics::DTOBankOpen& bank) {
    // Only the first opening lists the offers that were shown; BankOpenMore goes without them.
    Send(Opened("BankOpen_New", bank).PutEach("offers_showed_{0}", bank.offersShowed));
}

void Controller::BankOpenMore(const analytics::DTOBankOpenMore& bank) {
    Send(Opened("BankOpenMore_New", bank));
}

void Controller::BankPurchase(const analytics::DTOBankPurchase& purchase) {
    // The result is sent as it is and nothing is filtered, so this event alone does not mean that
    // money was paid.
    Send(Opened("BankPurchase_New", purchase)
             .Put({{"purchase_name", purchase.purchaseName},
                   {"price", purchase.price},
                   {"full_shop", purchase.isFullBank},
                   {"result", purchase.result},
                   {"new_depositor", purchase.isNewDepositor}}));
}

void Controller::BankOfferShowUp(const analytics::DTOOfferShowUp& offer) {
    Send(Offer("OfferShowUp", offer));
}

void Controller::BankOfferPurchase(const analytics::DTOOfferPurchase& purchase) {
    // Like BankPurchase, but without full_shop and with the list of offers shown.
    Send(Offer("OfferPurchase", purchase)
             .Put({{"purchase_name", purchase.purchaseName},
                   {"price", purchase.price},
                   {"result", purchase.result},
                   {"new_depositor", purchase.isNewDepositor}}));
}

void Controller::MultiofferPurchase(const analytics::DTOMultiofferPurchase& purchase) {
    // Not built with Bank, so it has neither the segments nor is_client_depositor.
    MakerEvent event("Multioffer", {{"purchase_name", purchase.purchaseName},
                                    {"price", purchase.price},
                                    {"time_to_end", purchase.timeToEnd},
                                    {"is_auto", purchase.isAuto},
                                    {"progress", purchase.progress},
                                    {"new_depositor", purchase.isNewDepositor},
                                    {"level_id", purchase.levelId},
                                    {"full_bundle_ver", purchase.fullBundleVer}});
    // PutEach changes the event in place, so its return value can be ignored here. Shown and
    // purchased offers go under different patterns to keep the two lists apart.
    event.PutEach("offers_showed_{0}", purchase.offersShowed);
    Send(event.PutEach("offers_purchased_{0}", purchase.offersPurchased));
}

// --- live events

void Controller::SpecialEventShowUp(const analytics::DTOSpecialEventShowUp& event) {
    // PutPlayer would not do here: bundleVersion goes out as full_bundle_ver, not as bundle_ver.
    Send({"SpecialEventShowUp",
          {{"event_name", event.eventName},
           {"is_auto", event.isAuto},
           {"time_to_end", event.timeToEnd},
           {"level_id", event.levelId},
           {"is_client_depositor", event.isClientDepositor},
           {"full_bundle_ver", event.bundleVersion}}});
}

void Controller::SpecialEventOpen(const analytics::DTOSpecialEventOpen& event) {
    // The level of the player and the level within the event are two parameters, level_id and
    // event_level_id.
    Send({"SpecialEventOpen",
          {{"event_name", event.eventName},
           {"is_auto", event.isAuto},
           {"time_to_end", event.timeToEnd},
           {"level_id", event.levelId},
           {"event_level_id", event.eventLevelId},
           {"is_client_depositor", event.isClientDepositor},
           {"full_bundle_ver", event.bundleVersion}}});
}

void Controller::SpecialEventProgress(const analytics::DTOSpecialEventProgress& event) {
    MakerEvent said("SpecialEventProgress", {{"customization_name", event.customizationName},
                                             {"currency_spent", event.currencySpent},
                                             {"progress", event.progress},
                                             {"event_level_id", event.eventLevelId}});
    // Unlike the two events above, this one sends the bundle as bundle_ver, since it takes the
    // player's part from PutPlayer.
    Send(PutPlayer(said, event));
}

// A template, so the data for start and end need no common base, only fields of these names. Some
// are renamed on the way: complexity becomes Difficulty and maxProgress becomes Goal.
static MakerEvent Task(const char* name, const auto& task) {
    return {name,
            {{"FullBundleVer", task.fullBundleVer},
             {"TaskId", task.taskId},
             {"LevelId", task.levelId},
             {"Difficulty", task.complexity},
             {"IsDepositorClient", task.isDepositor},
             {"Goal", task.maxProgress}}};
}

void Controller::StartDailyTask(const analytics::DTODailyTaskStart& task) {
    // This overload sends StartTimedTask, while the one for party tasks sends StartDailyTask. The
    // type of the argument decides, not the name of the method; the same holds for EndDailyTask.
    Send(Task("StartTimedTask", task));
}

void Controller::EndDailyTask(const analytics::DTODailyTaskEnd& task) {
    // A task ended at 15 of 20 is sent with Goal 20 and GoalCollected 15. Completed is what the
    // data says and is not worked out from these two.
    Send(Task("EndTimedTask", task)
             .Put({{"GoalCollected", task.progress}, {"Completed", task.isCompleted}}));
}

// Has the same purpose as Task, but other names for its parameters and a day besides, so the two
// cannot be merged without changing the reports.
static MakerEvent PartyTask(const char* name, const auto& task) {
    return {name,
            {{"task_id", task.taskId},
             {"task_day", task.taskDay},
             {"amount", task.amount},
             {"level_id", task.levelId},
             {"is_depositor", task.isClientDepositor},
             {"bundle_ver", task.bundleVersion}}};
}

void Controller::StartDailyTask(const analytics::DTOVelmPartyTaskStart& task) {
    Send(PartyTask("StartDailyTask", task));
}

void Controller::EndDailyTask(const analytics::DTOVelmPartyTaskEnd& task) {
    // The amount collected stands beside amount, which PartyTask has already put in.
    Send(PartyTask("EndDailyTask", task)
             .Put({{"completed", task.completed}, {"amount_collected", task.amountCollected}}));
}

// What the two piggy bank events share. Both kinds of data need all of these fields, or the
// template does not compile for them.
static MakerEvent Jar(const char* name, const auto& jar) {
    return {name,
            {{"type", jar.type},
             {"special_offer_available", jar.specialOfferAvailable},
             {"progress", jar.progress},
             {"time_to_end", jar.timeToEnd},
             {"level_id", jar.levelId},
             {"is_client_depositor", jar.isClientDepositor},
             {"full_bundle_ver", jar.bundleVersion}}};
}

void Controller::PiggyBankPurchase(const analytics::DTOPiggyBankPurchase& purchase) {
    Send(Jar("PiggyBankPurchase", purchase)
             .Put({{"price", purchase.price},
                   {"is_auto", purchase.isAuto},
                   {"result", purchase.result},
                   {"new_depositor", purchase.newDepositor}}));
}

void Controller::PiggyBankProgress(const analytics::DTOPiggyBankProgress& jar) {
    Send(Jar("PiggyBankProgress", jar)
             .Put({{"checkpoint_1", jar.checkpoint_1},
                   {"max_coins", jar.max_coins},
                   {"is_available", jar.isAvailable}}));
}

// The lineId goes out as line_type, and no bundle version is sent.
static MakerEvent Line(const char* name, const auto& line) {
    return {name,
            {{"time_to_end", line.timeToEnd},
             {"level_id", line.levelId},
             {"is_client_depositor", line.isClientDepositor},
             {"line_type", line.lineId}}};
}

void Controller::LineShowUp(const analytics::DTOLineShowUp& line) {
    Send(Line("LineShowUp", line).Put({{"is_auto", line.isAuto}}));
}

void Controller::LineProgress(const analytics::DTOLineProgress& line) {
    Send(Line("LineProgress", line).Put({{"progress", line.progress}}));
}

void Controller::SpinPurchase(const analytics::DTOSpinPurchase& spin) {
    // The event is called after the wheel, not after the method.
    Send({"WheelOfFortune",
          {{"time_to_end", spin.timeToEnd},
           {"spin_status", spin.spinStatus},
           {"level_id", spin.levelId},
           {"is_client_depositor", spin.isClientDepositor},
           {"is_auto", spin.isAuto},
           {"segment", spin.segment}}});
}

void Controller::EventToyShop(const analytics::DTOEventToyShop& toy) {
    // Here levelId is sent as event_level_id, and there is no level_id.
    Send({"EventToyShop",
          {{"toy_id", toy.toyId},
           {"toy_collected", toy.toyCollected},
           {"event_level_id", toy.levelId},
           {"is_client_depositor", toy.isClientDepositor},
           {"bundle_ver", toy.bundleVersion}}});
}

void Controller::BattlePassWindow(const analytics::DTOBattlePassWindow& window) {
    Send({"BattlePassWindow",
          {{"BattlePass_Name", window.battlePassName},
           {"trigger_id", window.triggerId},
           {"stage", window.stage},
           {"time_to_end", window.timeToEnd},
           {"level_id", window.levelId},
           {"is_depositor", window.isClientDepositor}}});
}

void Controller::BattlePassProgress(const analytics::DTOBattlePassProgress& progress) {
    // The parameter level_complete comes from the pass and level_id from the player;
    // stage_complete is separate from both.
    Send({"BattlePassProgress",
          {{"BattlePass_Name", progress.battlePassName},
           {"gold_key", progress.goldKey},
           {"stage_complete", progress.stageComplete},
           {"time_to_end", progress.timeToEnd},
           {"level_complete", progress.levelComplete},
           {"is_depositor", progress.isClientDepositor},
           {"bundle_ver", progress.bundleVersion},
           {"level_id", progress.levelId}}});
}

void Controller::MonthlyOfferGetReward(const analytics::DTOMonthlyOfferGetReward& reward) {
    Send({"MonthlyOfferGetReward",
          {{"reward", reward.reward},
           {"reward_type", reward.rewardType},
           {"progress", reward.progress},
           {"reward_day", reward.rewardDay},
           {"level_id", reward.levelId},
           {"is_depositor", reward.isClientDepositor},
           {"bundle_ver", reward.bundleVersion}}});
}

// Asked anew for each event, so a change of the settings counts from the next one on.
static bool IsDebugged() {
    return core::Settings::Get<settings::GeneralSettings>().DebugMode();
}

void Controller::OnRollCompleted(const analytics::DTODiceEventAfterRollData& roll) {
    if (IsDebugged()) {
        // The text is put together only when debugging. It is passed as an argument, not as the
        // pattern, so braces in it do no harm. The event below is sent in either case.
        engine::Log::Info("{0}", roll.ToString());
    }
    // Some names come from AnalyticsWords, so changing a word there also renames the parameter in
    // this report.
    Send({"DiceEventProgress",
          {{"level_id", roll.levelId},
           {"is_client_depositor", roll.isClientDepositor},
           {AnalyticsWords::DICE_ROLL_PRICE, roll.rollPrice},
           {AnalyticsWords::DICE_ROLL_CURRENCY, roll.rollCurrency},
           {AnalyticsWords::DICE_BET, roll.xBet},
           {AnalyticsWords::DICE_TICKET_BALANCE, roll.ticketBalance},
           {AnalyticsWords::DICE_STAGE, roll.stage},
           {"reward_type", roll.rewardType},
           {"reward_amount", roll.rewardAmount},
           {"score", roll.score},
           {"ranking", roll.ranking},
           {AnalyticsWords::DICE_TOURNAMENT_LOOP, roll.loop},
           {AnalyticsWords::DICE_TOURNAMENT_LOOP_COMPLETE, roll.loopComplete},
           {AnalyticsWords::DICE_RESULT, roll.result},
           {AnalyticsWords::DICE_GROUP_ID, roll.groupId}}});
}

void Controller::OnChasingLuckProgress(const analytics::DTOChasingLuckData& cards) {
    if (IsDebugged()) {
        engine::Log::Info("{0}", cards.ToString());
    }
    Send({"ChasingLuckProgress",
          {{"level_id", cards.levelId},
           {"is_client_depositor", cards.isClientDepositor},
           {"action", cards.action},
           {AnalyticsWords::CHASING_LUCK_CARD_REWARD, cards.cardReward},
           {"reward_amount", cards.rewardAmount},
           {AnalyticsWords::CHASING_LUCK_ROUND_ID, cards.roundId},
           {"time_to_end", cards.timeToEnd}}});
}

// --- tournaments

void Controller::TournamentUpdate(const analytics::TrackTournamentData& scores) {
    // The type goes out by name, so reordering the enum does not change what reports say. Scores,
    // groups and rankings come in threes, _d, _w and _m, which have to be kept matched.
    Send({"tournament_score",
          {{"bundle_ver", scores.bundleVersion},
           {"level_ver", scores.levelVersion},
           {"abgroup", scores.ABGroupName},
           {"is_tutorial", scores.isTutorial},
           {"type", engine::NameOf(scores.type)},
           {"type_id", scores.key},
           {"level_id", scores.levelId},
           {"group_id_d", scores.group_id_d},
           {"group_id_w", scores.group_id_w},
           {"group_id_m", scores.group_id_m},
           {"score_rec", scores.score_rec},
           {"score_d", scores.score_d},
           {"score_w", scores.score_w},
           {"score_m", scores.score_m},
           {"ranking_d", scores.ranking_d},
           {"ranking_w", scores.ranking_w},
           {"ranking_m", scores.ranking_m},
           {"is_depositor", scores.isDepositor}}});
}

void Controller::TournamentClickOn(const analytics::TrackTournamentData& window) {
    // Takes the same data type as TournamentUpdate but reads only these three fields; whoever
    // fills it for a click can leave the scores alone.
    Send({"tournament_clickon",
          {{"level_id", window.levelId},
           {"tour_leaderb", window.tour_leaderb},
           {"hint", window.hint}}});
}

void Controller::TournamentEnd(const analytics::DTOTournamentEnd& end) {
    Send({"TournamentEnd2",
          {{"level_id", end.levelId},
           {"is_client_depositor", end.isClientDepositor},
           {"full_bundle_ver", end.fullBundleVer},
           {"ranking", end.rank},
           {"final_score", end.score},
           {"group_id", end.groupId},
           {"tournament_type", end.tournamentType},
           {"id_tournament", end.tournamentId}}});
}

void Controller::TournamentTutorSeq(int tutorialStepId) {
    Send({"tournament_tutor_seq", {{"tutorial_step_id", tutorialStepId}}});
}

// Sends the same event as TournamentShowUp further down, with the same parameters from another
// data type. A change to one has to be made in the other, or the reports under that name will
// differ.
void Controller::SendTournamentAnalytics(const analytics::DTOTournamentShowUpEventData& seen) {
    if (IsDebugged()) {
        engine::Log::Info("{0}", seen.ToString());
    }
    MakerEvent event("TournamentShowUp", {{"is_auto", seen.isAuto},
                                          {"time_to_end", seen.timeToEnd},
                                          {"cutscene", seen.cutSceneShowed},
                                          {"id_tournament", seen.tournamentId}});
    Send(PutPlayer(event, seen));
}

void Controller::TeamTournamentEnd(const analytics::DTOTeamTournamentEnd& end) {
    // What the data calls points is called stars in the report.
    MakerEvent event("TeamTournamentEnd", {{"ranking", end.rank},
                                           {"stars_earned_user", end.pointsEarnedUser},
                                           {"stars_earned_team", end.pointsEarnedTeam},
                                           {"group_id", end.groupId},
                                           {"tournament_type", end.tournamentType},
                                           {"team_id", end.teamId}});
    Send(PutPlayer(event, end));
}

void Controller::TournamentProgress(const analytics::DTOTournamentProgress& progress) {
    MakerEvent event("TournamentProgress", {{"stage", progress.stage},
                                            {"team_id", progress.teamId},
                                            {"amount", progress.amount},
                                            {"source", progress.source}});
    // PutPlayer returns the event it was given, so Send gets the whole event and not only the
    // player's part.
    Send(PutPlayer(event, progress));
}

void Controller::TournamentStageEnd(const analytics::DTOTournamentStageEnd& end) {
    // Shares stage, team_id and amount with TournamentProgress, but says who won and against whom
    // instead of naming a source.
    MakerEvent event("TournamentStageEnd", {{"stage", end.stage},
                                            {"team_id", end.teamId},
                                            {"amount", end.amount},
                                            {"win", end.win},
                                            {"opponentTeamId", end.opponentTeamId}});
    Send(PutPlayer(event, end));
}

void Controller::TournamentShowUp(const analytics::DTOTournamentShowUp& seen) {
    MakerEvent event("TournamentShowUp", {{"is_auto", seen.isAuto},
                                          {"time_to_end", seen.timeToEnd},
                                          {"cutscene", seen.cutscene},
                                          {"id_tournament", seen.idTournament}});
    Send(PutPlayer(event, seen));
}

// --- teams

static MakerEvent Team(const char* name, const analytics::TeamReport& team) {
    // For events about a team that exists already. PutPlayer returns a reference to the local
    // event, which the return by value copies before the local is gone.
    MakerEvent event(name, {{"type_team", team.typeTeam},
                            {"team_id", team.teamId},
                            {"rating_team", team.raitingTeam},
                            {"members", team.members}});
    return PutPlayer(event, team);
}

void Controller::CreateTeam(const analytics::DTOCreateTeam& team) {
    // Does not use Team: a new team is reported with the level it asks for and what it cost, not
    // with rating and members.
    MakerEvent event("CreateTeam", {{"type_team", team.typeTeam},
                                    {"team_id", team.teamId},
                                    {"needed_level", team.neededLevel},
                                    {"spent_create", team.spentCreate}});
    Send(PutPlayer(event, team));
}

void Controller::JoinTeam(const analytics::DTOJoinTeam& team) {
    // The player's level and bundle are already in, since Team puts them there; only what is
    // special to joining is added.
    Send(Team("JoinTeam", team)
             .Put({{"join_action", team.joinAction},
                   {"triggered_by", team.triggeredBy},
                   {"leader_userid", team.leaderUserId}}));
}

void Controller::LeaveTeam(const analytics::DTOLeaveTeam& team) {
    Send(Team("LeaveTeam", team).Put({{"quit", team.quit}}));
}

void Controller::InviteFriendToTeam(const analytics::DTOInviteFriendToTeam& team) {
    // Nothing is added, so this event shows exactly what Team sends.
    Send(Team("InviteFriendToTeam", team));
}

void Controller::RequestLives(const analytics::DTORequestLives& lives) {
    // The team's fields describe the team as a whole, and member_userid the one member concerned.
    Send(Team("RequestLives", lives)
             .Put({{"action_id", lives.actionId}, {"member_userid", lives.memberUserId}}));
}

}  // namespace statistics
