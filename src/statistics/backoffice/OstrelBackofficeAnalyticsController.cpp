/*
 * Sets up the connection to the back office, builds the part that events have in common and hands
 * finished events on. WhenCreated reads what the last run left in the preferences, Open makes the
 * analytics object, OnStart listens for logins and Facebook profiles, and Leave notes the time of
 * going for the next run. A handler takes its event from NewEvent, fills in its own fields and
 * gives it to Add, which files it under this session or the last one.
 */
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"

#include <algorithm>
#include <utility>

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "analytics/AnalyticsBaseParameters.h"
#include "analytics/AnalyticsConstants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"
#include "events/save/EventData.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "settings/AnalyticsSettings.h"
#include "settings/GeneralSettings.h"

namespace statistics {

namespace Preferences = engine::Preferences;
using account::GameServer;
using core::BoosterType;
using core::DateTimeUtils;
using core::SoftCurrencyType;

FIELDS(OstrelBackofficeAnalyticsController)

static const settings::AnalyticsSettings::OstrelBackofficeSettings& Office() {
    return core::Settings::Get<settings::AnalyticsSettings>().ostrelSettings;
}

void OstrelBackofficeAnalyticsController::WhenCreated() {
    // Read once at creation, because Leave overwrites the same key at the end of this run. A
    // missing or unreadable number counts as 0.
    InitialDisconnectTS =
        engine::ParseNumber<std::int64_t>(Preferences::GetText(DISCONNECT_TS_KEY)).value_or(0);
    PublisherHandler::WhenCreated();
}

void OstrelBackofficeAnalyticsController::Open() {
    // Until this has run the pointer is null, and Storage, Sender and SaveEvents all go through
    // it.
    analytics =
        std::make_unique<BackofficeAnalytics>(Office().url(), Office().AuthorizationToken());
    analytics->Storage().IsEncrypt = Office().EncryptData();
}

void OstrelBackofficeAnalyticsController::OnStart() {
    PublisherHandler::OnStart();
    GameServer::Instance().OnLogin.Add(this, [this](const account::LoginResponse& answer) {
        // An answer with another status leaves IsNewUser as it was.
        if (answer.Status() == net::GameServerResponseStatus::Ok) {
            IsNewUser = answer.data.isNewUser;
        }
    });
    account::FacebookActions::OnUserInfoReady.Add(
        this, [this](const account::FacebookActions::UserInfo& user) {
            UserProfile(user.Id, user.SocialTypeId);
        });
}

float OstrelBackofficeAnalyticsController::UpdateTime() const {
    return Office().UpdateTime();
}

void OstrelBackofficeAnalyticsController::Leave() {
    if (IsStarted()) {
        // Who leaves behind the loading screen hasn't played on in the last run.
        if (analytics->HasBegun()) {
            Preferences::SetText(DISCONNECT_TS_KEY,
                                 std::to_string(DateTimeUtils::GetCurrentTimeInMs()));
        }
        PublisherHandler::Leave();
        // Flushed last, so that the time written above goes out together with whatever the base
        // class stores while leaving.
        Preferences::Flush();
    }
}

// --- what all events say

static void SetBaseData(EventParams& event) {
    const auto& build = core::Settings::Get<settings::GeneralSettings>();
    // Read once, so that both time stamps of an event are equal to the millisecond.
    const std::int64_t now = DateTimeUtils::GetCurrentTimeInMs();
    event.Set({{"player_id", GameServer::Instance().GetActualId()},
               {"event_ts", now},
               {"client_ts", now},
               {"network_id", analytics::AnalyticsConstants::GetNetworkID()},
               {"is_offline_action", !GameServer::Instance().IsOnline()},
               {"log_source_id", std::to_string(build.GetBuildNumber())},
               {"game_version", build.version}});
}

// Of the event that has a currency of its own; of several, the first.
static std::pair<SoftCurrencyType, int> EventCurrency() {
    game::ProgressData& progress = game::GameController::GetProgress();
    for (const auto& event : game::Saved<events::EventData>().Events()) {
        const SoftCurrencyType type = event->currencyType;
        // Stars are the mark of an event without a currency of its own, so such events are passed
        // over.
        if (type != SoftCurrencyType::Stars) {
            // The search ends at the first event with its own currency, even when the player has
            // no entry for it. Both that case and finding no event give -1 for type and amount,
            // which SetResourceData sends as the name "-1" with the amount -1.
            return progress.HasCurrency(type) ? std::pair(type, progress.GetCurrency(type))
                                              : std::pair(SoftCurrencyType(-1), -1);
        }
    }
    return {SoftCurrencyType(-1), -1};
}

static void SetResourceData(EventParams& event) {
    game::ProgressData& progress = game::GameController::GetProgress();
    // Slots 1 to 4 are filled here and 6 to 10 in SetBoosters; neither writes slot 5. The names
    // are product numbers in text form and don't follow the slot numbers: hearts are "2" but sit
    // in slot 3.
    const auto [currency, amount] = EventCurrency();
    event.SetResource(1, "1", progress.Coins());
    event.SetResource(2, "4", progress.Stars());
    event.SetResource(3, "2", game::Lives::Instance()->GetHearts());
    event.SetResource(4, std::to_string(static_cast<int>(currency)), amount);
}

static void SetBoosters(EventParams& event) {
    const game::Boosters& boosters = *game::Boosters::Instance();
    event.SetResource(6, "11", boosters.GetBoosterCount(BoosterType::Hammer));
    // Sent as a constant 0, whatever the player owns.
    event.SetResource(7, "7", 0);
    event.SetResource(8, "8", boosters.GetBoosterCount(BoosterType::TwoBombs));
    event.SetResource(9, "9", boosters.GetBoosterCount(BoosterType::Lightning));
    event.SetResource(10, "10", boosters.GetBoosterCount(BoosterType::DynamiteAndLightning));
}

EventParams OstrelBackofficeAnalyticsController::NewEvent(const EventKind& kind) {
    EventParams event(kind);
    SetBaseData(event);
    // Progress and boosters are read only once progress is loaded. An event made earlier goes
    // without them and has just the base data.
    if (game::GameController::IsProgressLoaded()) {
        SetResourceData(event);
        SetBoosters(event);
    }
    // Unlike the numbered slots, which SetSlot checks by itself, a plain Set has no such check in
    // EventParams, so the kind is asked here first.
    if (event.json.Has("main_level")) {
        event.Set({{"main_level", analytics::AnalyticsBaseParameters().levelId}});
    }
    return event;
}

void OstrelBackofficeAnalyticsController::SetTestGroup(EventParams& event) {
    // Outside a level there may be no controller, and then slot 10 stays as the kind made it. The
    // name of the slot is the group, its value the variant.
    if (const auto* level = match3::Match3AnalyiticsController::Instance()) {
        event.SetAttribute(10, level->trackData.ABGroupName, level->trackData.ABVariant);
    }
}

void OstrelBackofficeAnalyticsController::Add(EventParams event, Session session) {
    if (!IsStarted()) {
        return;
    }
    // Copied with each event, so a change of LogEnable counts from the next event on.
    analytics->LogEnabled = LogEnable;
    if (session == Session::This) {
        analytics->AddEvent(std::move(event));
    } else {
        analytics->AddEventPreviusSession(std::move(event));
    }
}

}  // namespace statistics
