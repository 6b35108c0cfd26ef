/*
 * Turns what happens to the player, the park and friends into named events with parameters. Nearly
 * every handler builds a MakerEvent and gives it to Send, which logs it and sends it now or later.
 * Setting the user's id is the exception and goes straight to the SDK. Videos and tutorial steps
 * are checked against the settings first and may be dropped, and handlers that report much the
 * same thing share a helper, such as Tell, Lives or Games.
 */
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOABGroup.h"
#include "analytics/DTOAd.h"
#include "analytics/DTOBundles.h"
#include "analytics/DTOBusiness.h"
#include "analytics/DTODailyBonus.h"
#include "analytics/DTOFBLives.h"
#include "analytics/DTOFriends.h"
#include "analytics/DTOLocation.h"
#include "analytics/DTOMoreGames.h"
#include "analytics/DTOQuest.h"
#include "analytics/DTORateApp.h"
#include "analytics/DTORating.h"
#include "analytics/DTOShop.h"
#include "analytics/DTOSocialConnect.h"
#include "analytics/DTOTrackProfile.h"
#include "analytics/DTOTraining.h"
#include "analytics/DTOUnsync.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "sdk/core/CoreSDK.h"
#include "settings/GeneralSettings.h"
#include "settings/TutorialStepIdSettings.h"
#include "statistics/maker/KorvaneBackOfficeController.h"
#include "statistics/maker/KorvaneBackOfficeForbiddenProducts.h"

namespace statistics {

using Controller = KorvaneBackOfficeController;

// --- the player

void Controller::AppOpen(const std::string& userID) {
    // Only the log depends on the debug mode; the id is set either way. It doesn't go through
    // WhenKnown, so it never waits behind queued events.
    if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
        engine::Log::Info("CoreSDK.SetGameUserId {0}", userID);
    }
    sdk::CoreSDK::SetGameUserId(userID);
}

void Controller::ConnectToFacebook(int levelId) {
    // The outer braces become a MakerEvent, the name first and then its values. It lives only for
    // this call, which is enough because Send copies it into the function it queues.
    Send({"Connect_to_Facebook", {{"level_id", levelId}}});
}

void Controller::DisconnectFacebook(int levelId) {
    Send({"fb_disconnect", {{"level_id", levelId}}});
}

static const char* Compare(int now, int before) {
    // The first argument is judged against the second: 120 now and 100 before is "higher", 80 now
    // is "less".
    return now == before ? "equal" : now < before ? "less" : "higher";
}

void Controller::Unsync(const analytics::DTOUnsync& saves) {
    // The coins go only as a word, never as amounts, while the level goes both as its two numbers
    // and as a word. The new save has to be the first argument of Compare, or "less" and "higher"
    // would change places.
    Send({"unsync",
          {{"level_id_last", saves.levelIdOld},
           {"level_id_new", saves.levelIdNew},
           {"unsync_coins", Compare(saves.coinsNew, saves.coinsOld)},
           {"unsync_level_main", Compare(saves.levelIdNew, saves.levelIdOld)},
           {"is_depositor", saves.isDepositor}}});
}

void Controller::DailyBonus(const analytics::DTODailyBonus& bonus) {
    Send({"daily_bonus", {{"day", bonus.day}, {"level_id", bonus.levelId}}});
}

void Controller::Ad(const analytics::DTOAd& video) {
    // A video whose target is not on the allowed list leaves no trace, not even in the log.
    if (core::Settings::Get<KorvaneBackOfficeForbiddenProducts>().Reports(video)) {
        Send({"ad",
              {{"target", video.target},
               {"end", video.end},
               {"reward_type", video.rewardType},
               {"reward", video.rewardCount},
               {"source_type_id", video.sourceTypeId},
               {"is_depositor", video.isDepositor},
               {"level_id", video.levelId}}});
    }
}

void Controller::TrackProfile(const analytics::DTOTrackProfile& profile) {
    Send({"Profile",
          {{"action", profile.action},
           {"cup_name", profile.cupName},
           {"user_raiting", profile.userRating},
           {"user_team", profile.userTeam},
           {"team_rating", profile.teamRating},
           {"cup_rank", profile.cupRank},
           {"cup_progress", profile.cupProgress},
           {"is_depositor", profile.isClientDepositor},
           {"bundle_ver", profile.bundleVersion}}});
}

void Controller::SetAbGroup(const analytics::DTOABGroup& group) {
    // SetAbGroup and EndAbGroup send the same parameter, so the event's name alone tells joining a
    // group from leaving it.
    Send({"SetAbGroup", {{"ab_group", group.ab_group}}});
}

void Controller::EndAbGroup(const analytics::DTOABGroup& group) {
    Send({"EndAbGroup", {{"ab_group", group.ab_group}}});
}

void Controller::FetchSpendPrediction(bool state) {
    // The flag arrives as 1 or 0, as all flags do in a MakerEvent.
    Send({"SpendPrediction", {{"state", state}}});
}

// Only the steps of the first evening that somebody counts.
void Controller::TutorialSequence(const std::string& tutorialStepID) {
    const auto& steps = core::Settings::Get<settings::TutorialStepIdSettings>();
    // Find gives null for a step that isn't in the settings, and nothing is sent for it. A step
    // that is there goes with both the id from the game and the one from the settings.
    if (const auto* step = steps.Find(tutorialStepID)) {
        Send({"Tutorial",
              {{"tutorial_step", tutorialStepID}, {"tutorial_step_id", step->tutorialId}}});
    }
}

// --- the start

void Controller::StartBundlesLoading(const analytics::DTOBundles& load) {
    // The start has no end time or duration yet; EndBundlesLoading repeats these values and adds
    // both.
    Send({"StartBundlesLoading",
          {{"build_version", load.buildVersion},
           {"environment", load.environment},
           {"major_bundle_version", load.majorBundleVersion},
           {"start_time", load.startTime},
           {"system_language", load.systemLanguage}}});
}

void Controller::EndBundlesLoading(const analytics::DTOBundles& load) {
    Send({"EndBundlesLoading",
          {{"build_version", load.buildVersion},
           {"duration", load.duration},
           {"end_time", load.endTime},
           {"environment", load.environment},
           {"major_bundle_version", load.majorBundleVersion},
           {"start_time", load.startTime},
           {"system_language", load.systemLanguage}}});
}

void Controller::TryAgainBundlesLoading(const analytics::DTOBundles& load) {
    // A new try carries no times and no language, only what was being loaded and where.
    Send({"TryAgainBundlesLoading",
          {{"build_version", load.buildVersion},
           {"environment", load.environment},
           {"major_bundle_version", load.majorBundleVersion}}});
}

// --- the park

void Controller::Tell(const analytics::DTOBusiness& stall) {
    // Building, buying, unlocking, removing and upgrading all come here, and the event doesn't say
    // which handler was called. Only the action id tells them apart, so the caller has to set it
    // rightly.
    MakerEvent event("business", {{"business_id", stall.businessId},
                                  {"action_id", stall.actionId},
                                  {"business_level", stall.level}});
    // One parameter for each currency spent: currencies 0 and 2 give curr_spent1 and curr_spent3.
    // A stall that cost nothing, with an empty map, adds none.
    Send(event.PutCurrencies("curr_spent{0}", stall.currencySpent));
}

void Controller::Tell(const analytics::DTOLocation& location) {
    // Shared by restoring and opening a location; as with stalls, only the action id shows which
    // it was.
    Send({"location",
          {{"location_id", location.locationId},
           {"action_id", location.actionId},
           {"level_id", location.levelId}}});
}

void Controller::QuestComplete(const analytics::DTOQuest& quest) {
    MakerEvent event("event_quest", {{"task_id", quest.taskId},
                                     {"task_type", quest.taskType},
                                     {"task_action_id", quest.taskActionId},
                                     {"level_id", quest.levelId},
                                     {"location_unlocked", quest.locationUnlocked}});
    // What was spent and what is left are two maps over the same currencies. The keys must differ,
    // since currency 0 becomes number 1 in both: curr_spent1 and curr_bal1.
    event.PutCurrencies("curr_spent{0}", quest.currencySpent);
    Send(event.PutCurrencies("curr_bal{0}", quest.currencyBalance));
}

void Controller::Shop(const analytics::DTOShop& bought) {
    // The currency goes by its name here. Without NameOf a MakerEvent would send the enum's
    // number, and unlike PutCurrencies it would not add 1.
    Send({"shop",
          {{"item_id", bought.itemId},
           {"spent", bought.spentCount},
           {"curr_type", engine::NameOf(bought.currencyType)},
           {"category_id", bought.categoryId}}});
}

void Controller::Training(const analytics::DTOTraining& training) {
    Send({"training", {{"training_id", training.trainingId}, {"action_id", training.actionId}}});
}

void Controller::Rating(const analytics::DTORating& rating) {
    // The event's name and the names of the points come from the DTO's constants, so a change
    // there changes what is reported. The other names are fixed here.
    Send({rating.EVENT_NAME,
          {{"action_id", rating.actionId},
           {rating.PARAM_POINTS_COUNT, rating.pointsCount},
           {rating.PARAM_POINTS_BALANCE, rating.pointsBalance},
           {rating.PARAM_RATING_LEVEL, rating.ratingLevel},
           {"level_id", rating.levelId},
           {"is_client_depositor", rating.isClientDepositor},
           {"bundle_ver", rating.bundleVersion}}});
}

void Controller::RatingIcon(const analytics::DTORatingIcon& icon) {
    // Named by the DTO's constants in the same way as Rating, though the level, depositor and
    // bundle names are written out.
    Send({icon.EVENT_NAME,
          {{icon.PARAM_CLICK, icon.click},
           {"level_id", icon.levelId},
           {"is_client_depositor", icon.isClientDepositor},
           {"bundle_ver", icon.bundleVersion}}});
}

// --- friends, and the makers' other games

static MakerEvent Lives(const char* name, const analytics::DTOFBLives& lives) {
    // Asking for lives and sending them report the same values and differ in the event's name. The
    // name is passed in, and the event comes back unsent so that the caller can still add to it.
    MakerEvent event(name, {{"level_id", lives.levelId},
                            {"is_depositor", lives.isDepositor},
                            {"selected", lives.selectedFriendsCount},
                            {"friends", lives.totalFriendsCount}});
    return event.PutCurrencies("currency{0}", lives.currency);
}

void Controller::AskLives(int lives, const analytics::DTOFBLives& asked) {
    // Only asking reports the player's own lives, which come as an argument and not in the DTO.
    // The event from Lives is a temporary, but it lasts until Send returns, so chaining Put on it
    // is fine.
    Send(Lives("ask_lives", asked).Put({{"lives_balance", lives}}));
}

void Controller::SendLives(const analytics::DTOFBLives& sent) {
    Send(Lives("send_lives", sent));
}

void Controller::RateApp(const analytics::DTORateApp& rating) {
    Send({"RateUs",
          {{"screen_source", rating.screenSource},
           {"value", rating.value},
           {"is_auto", rating.isAuto},
           {"level_id", rating.levelId}}});
}

void Controller::Share(const analytics::DTOShare& shared) {
    Send({"share",
          {{"type", shared.type},
           {"screen_source", shared.screenSource},
           {"trig_by", shared.triggeredBy}}});
}

void Controller::Invite(const analytics::DTOInvite& invited) {
    MakerEvent event("invite", {{"selected", invited.selectedFriendsCount},
                                {"screen_source", invited.screenSource},
                                {"trig_by", invited.triggeredBy},
                                {"level_id", invited.levelId},
                                {"lives_balance", invited.livesBalance},
                                {"is_depositor", invited.isDepositor}});
    // Uses the same "currency{0}" names as the events about lives, so currency 0 is currency1 in
    // all three.
    Send(event.PutCurrencies("currency{0}", invited.currency));
}

void Controller::PushPopup(bool accepted, int levelId, bool isDepositor) {
    // Sent for both answers: accept is 1 or 0, so a refusal is reported as well.
    Send({"push_popup",
          {{"accept", accepted}, {"level_id", levelId}, {"is_depositor", isDepositor}}});
}

void Controller::DTOSocialConnect(const analytics::DTOSocialConnect& step) {
    // One event serves all the networks and steps; the social type, action and source tell them
    // apart. One name comes from AnalyticsWords, and the others are written out.
    Send({"Social_v2",
          {{"social_type", step.socialType},
           {"action", step.action},
           {"source", step.source},
           {analytics::AnalyticsWords::PARAM_KORVANEID, step.korvaneId},
           {"level_id", step.levelId},
           {"is_depositor", step.isClientDepositor},
           {"bundle_ver", step.bundleVersion}}});
}

void Controller::InvitationFriends(const analytics::DTOInvitationFriends& invitation) {
    // Carries only the sender's id, without the level, depositor flag and bundle version that the
    // two friend events below have.
    Send({"InvitationFriends", {{"user_id_invitation_sender", invitation.userIdInvitationSender}}});
}

void Controller::FriendsWindow(const analytics::DTOFriendsWindow& window) {
    Send({"FriendsWindow",
          {{"current_friends_amount", window.currentFriendsAmount},
           {"action_id", window.actionId},
           {"level_id", window.levelId},
           {"is_client_depositor", window.isClientDepositor},
           {"bundle_ver", window.bundleVersion}}});
}

void Controller::FriendAction(const analytics::DTOFriendAction& action) {
    // There are two levels in this event, so the friend's has a name of its own and level_id stays
    // the one that other events use.
    Send({"FriendAction",
          {{"friend_user_id", action.friendUserId},
           {"friend_level_id", action.friendLevelId},
           {"action_id", action.actionId},
           {"level_id", action.levelId},
           {"is_client_depositor", action.isClientDepositor},
           {"bundle_ver", action.bundleVersion}}});
}

// Those that this store has.
static MakerEvent Games(const char* name, const analytics::DTOMoreGames& games) {
    // The names are gathered first because PutEach numbers what it is given. If the second of
    // three games has no Android address, the first becomes game_showed1 and the third
    // game_showed2, without a gap.
    std::vector<std::string> shown;
    for (const settings::ItemInfo& game : games.games) {
        if (!game.urlAndroid.empty()) {
            shown.push_back(game.name);
        }
    }
    // With no game to show, the event is still sent with the level alone.
    return MakerEvent(name, {{"level_id", games.level}}).PutEach("game_showed{0}", shown);
}

void Controller::MoreGamesOpen(const analytics::DTOMoreGames& seen) {
    Send(Games("MoreGamesOpen", seen));
}

void Controller::MoreGamesAction(const analytics::DTOMoreGames& chosen) {
    // The chosen game goes by itself beside the list. It is not looked up there, so it is reported
    // even if the list left it out.
    Send(Games("MoreGamesAction", chosen).Put({{"choose_game", chosen.selectedGame}}));
}

}  // namespace statistics
