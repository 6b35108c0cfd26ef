/*
 * Turns what happens in the game into records for the tracker, and into events for Facebook where
 * a step asks for them. Handlers of the game's events either add a record at once, as for sign-ins
 * and validated deposits, or call TrackEvents with an occasion, which picks the ready steps from
 * the settings and passes each to TrackEvent. Records go through Add, which puts in the user and
 * the time. The login answer leaves IsNewUser and Ip behind for later records and for
 * Registration.
 */
#include "statistics/tracker/OstrelTrackerController.h"

#include "account/GameServer.h"
#include "analytics/DTOBusiness.h"
#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "net/platform/AppUtils.h"
#include "shop/purchases/IPaymentHandler.h"
#include "statistics/tracker/OstrelTrackerSettings.h"

namespace statistics {

using account::FacebookActions;
using account::GameServer;
using core::DateTimeUtils;
using engine::Json;
using game::TrackerData;
using net::AppUtils;
using net::GameServerResponseStatus;
using Occasion = PlayerStep::Occasion;

FIELDS(OstrelTrackerController)

void OstrelTrackerController::OnStart() {
    PublisherHandler::OnStart();
    GameServer::Instance().OnLogin.Add(this, &OstrelTrackerController::OnLogin);
    GameServer::Instance().OnValidationResponce.Add(this, &OstrelTrackerController::OnValidation);
    // The user's data may come after Login has added its sign-in, so another one is added when
    // they are ready, and SetSocialNetwork can then fill them in.
    FacebookActions::OnUserInfoReady.Add(this,
                                         [this](const FacebookActions::UserInfo&) { AddSignIn(); });
}

float OstrelTrackerController::UpdateTime() const {
    return core::Settings::Get<OstrelTrackerSettings>().UpdateTime;
}

// An answer that isn't Ok leaves the values of the last good one in place.
void OstrelTrackerController::OnLogin(const account::LoginResponse& answer) {
    if (answer.Status() == GameServerResponseStatus::Ok) {
        IsNewUser = answer.data.isNewUser;
        Ip = answer.data.ip;
    }
}

// --- the records

static game::TrackerClientDTO ThisDevice() {
    return {.i = 3,
            .v = AppUtils::GetMobileOSVersion(),
            .n = AppUtils::GetDeviceModel(),
            .a = AppUtils::GetAdvertisingId(),
            .ua = ""};
}

// `ua` of the device isn't put into the record.
static Json Write(const game::TrackerClientDTO& device) {
    Record client(TrackerClient);
    client.Set({{"i", device.i}, {"v", device.v}, {"n", device.n}, {"a", device.a}});
    return client.json;
}

static void SetSocialNetwork(Record& user) {
    if (const auto& known = FacebookActions::User()) {
        user.Set({{"ar", Json::List({known->Age})},
                  {"m", known->Email},
                  {"j", FacebookActions::GetFBInviterId()},
                  {"f", known->FullName},
                  {"x", known->Gender}});
    }
}

static void SetProgress(Record& user) {
    game::ProgressData& progress = game::GameController::GetProgress();
    const game::STracker& player = game::Saved<TrackerData>().adjustStats;
    // The first entry is kept in seconds and sent in milliseconds: 1700000000 becomes
    // 1700000000000.
    user.Set({{"r", player.firstEntryTime * 1000},
              {"l", progress.Match3Level},
              {"gm", progress.Coins()},
              {"pci", Write(player.pci)},
              {"ip", player.ip}});
}

Json OstrelTrackerController::GetUserDTO() const {
    const GameServer& server = GameServer::Instance();
    const std::string id = server.GetActualId();
    Record user(TrackerUserDTO);
    // "d" is the id as a number: "12345" gives 12345, and an id that can't be read as a number
    // gives 0. "pci" starts as an empty device, for a player without a loaded game.
    user.Set({{"u", id},
              {"d", engine::ParseNumber<std::int64_t>(id).value_or(0)},
              {"s", server.CurrentUserAccountData().FBUserId},
              {"v", DateTimeUtils::GetCurrentTimeInMs()},
              {"v2", game::DeviceSaves().GetLastSaveDate()},
              {"ae", server.IsOnline()},
              {"o", engine::Lower(engine::NameOf(core::Language::CurrentLanguage()))},
              {"ci", Write(ThisDevice())},
              {"pci", Write({})}});
    SetSocialNetwork(user);
    // The order counts: SetProgress puts the saved device over the empty one and brings the saved
    // ip, and the ip of the last good login then goes over that.
    if (game::GameController::IsProgressLoaded()) {
        SetProgress(user);
    }
    if (!Ip.empty()) {
        user.Set({{"ip", Ip}});
    }
    return user.json;
}

// Before the start a record is dropped, not kept for later. `more` is set after the common
// members.
void OstrelTrackerController::Add(const RecordKind& kind, const RecordKind::Members& more) {
    if (!IsStarted()) {
        return;
    }
    Record record(kind);
    record.Set({{"u", GetUserDTO()}, {"ot", DateTimeUtils::GetCurrentTimeInMs()}});
    record.Set(more);
    // AddEvent looks at this switch, so it is passed on before each record.
    analytics->LogEnabled = LogEnable;
    analytics->AddEvent(kind, std::move(record));
}

void OstrelTrackerController::AddSignIn() {
    Add(TrackerSignInEventParams,
        {{"l", "AID=" + AppUtils::GetAdvertisingId()}, {"r", AppUtils::GetInstallReferrer()}});
}

void OstrelTrackerController::OnValidation(const account::ValidationResponse& answer) {
    if (answer.Status() != GameServerResponseStatus::Ok || !answer.hasData) {
        return;
    }
    // All deposits of an answer go into one record: three deposits make one list of three. An
    // answer with data but no deposits still adds a record, with an empty list.
    Json deposits = Json::List();
    for (const auto& deposit : answer.data.deposits) {
        Record payment(TrackerUserDepositDTO);
        payment.Set({{"d", deposit.d},
                     {"c", deposit.c},
                     {"v", deposit.v},
                     {"g", static_cast<double>(deposit.g)},
                     {"i", deposit.i},
                     {"ii", deposit.ii}});
        deposits.Add(payment.json);
    }
    Add(TrackerDepositEventParams, {{"d", deposits}});
}

// The next records tell from which device the player was there last.
static void RememberDevice(const std::string& ip) {
    if (game::GameController::IsProgressLoaded()) {
        game::STracker& player = game::Saved<TrackerData>().adjustStats;
        // Without a login in this session the ip is empty, and the saved one is kept.
        player.ip = ip.empty() ? player.ip : ip;
        player.pci = ThisDevice();
    }
}

void OstrelTrackerController::OnPause(bool paused) {
    // Done on pausing and on coming back alike, as `paused` isn't looked at here.
    RememberDevice(Ip);
    PublisherHandler::OnPause(paused);
}

void OstrelTrackerController::OnQuit() {
    RememberDevice(Ip);
    PublisherHandler::OnQuit();
}

// --- the steps of a player's life

void OstrelTrackerController::TrackEvents(const PlayerStep::Moment& now) {
    // The filter is lazy: a step is tested only when the loop reaches it, after the ready ones
    // before it have been told.
    for (const auto& event : ReadySteps(core::Settings::Get<OstrelTrackerSettings>().events, now)) {
        TrackEvent(*event);
    }
}

void OstrelTrackerController::TrackEvent(const TrackerEvent& event) {
    auto& told = game::Saved<TrackerData>();
    // A step that may be told again loses its mark first, so the check below can't stop it. This
    // also clears a mark left from when the step was set to be told once.
    if (!event.shouldBeSaved) {
        told.RemoveEvent(event.eventName);
    }
    if (told.IsEventTracked(event.eventName)) {
        return;
    }
    // The tracker and Facebook are told independently: a step with NoReason adds no record, but is
    // still marked and still goes to Facebook if it has a token.
    if (event.reason != TrackerEvent::NoReason) {
        Add(TrackerUpdateEventParams, {{"r", event.reason}});
    }
    if (event.shouldBeSaved) {
        told.AddEvent(event.eventName);
    }
    if (!event.fbToken.empty()) {
        const int level = game::LevelLines::Instance()->GetMatch3Level();
        FacebookActions::LogAppEvent(event.fbToken, Json::Object({{"fb_level", level}}));
        if (LogEnable) {
            engine::Log::Info("TRACK FB event: {0}", event.fbToken);
        }
    }
}

void OstrelTrackerController::Login() {
    // The sign-in is added before the steps of the start and of the new day, so its record
    // precedes theirs.
    AddSignIn();
    StepTeller::Login();
}

void OstrelTrackerController::Registration() {
    // IsNewUser comes from the login answer, so this tells nothing unless a good answer has come
    // before.
    if (IsNewUser) {
        TrackEvents({Occasion::Registration});
    }
}

void OstrelTrackerController::BusinessUse(const analytics::DTOBusiness& business) {
    TrackEvents({Occasion::StallUsed, business.businessItem});
}

void OstrelTrackerController::ResultTransaction(const analytics::DTOBuyIap&,
                                                shop::TXN_RESULT result, const std::string&,
                                                const std::string&, bool test) {
    // Test purchases and those not authorized don't count as a step.
    if (result == shop::TXN_RESULT::Authorized && !test) {
        TrackEvents({Occasion::Purchase});
    }
}

void OstrelTrackerController::Ad(const analytics::DTOAd&) {
    TrackEvents({Occasion::VideoWatched});
}

void OstrelTrackerController::TutorialComplete(const std::string&) {
    TrackEvents({Occasion::TutorialCompleted});
}

void OstrelTrackerController::ConnectToFacebook(int) {
    TrackEvents({Occasion::SocialLogin});
}

void OstrelTrackerController::TrackBankPopupEvents() {
    // Only the occasion is given, so `openType` is empty for the steps that look at this moment.
    TrackEvents({Occasion::BankOpened});
}

}  // namespace statistics
