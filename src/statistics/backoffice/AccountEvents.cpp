/*
 * Builds the back office events about the account and the device: registration, the end of the
 * last run, connection, login and profile. Each method starts from the kind's defaults with
 * NewEvent, sets what it knows and hands the event to Add. Only Disconnect files its event under
 * the last session.
 */
#include "account/GameServer.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "net/platform/AppUtils.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"

namespace statistics {

using account::GameServer;
using core::DateTimeUtils;
using engine::Json;
using net::AppUtils;

void OstrelBackofficeAnalyticsController::Registration() {
    // A returning player gets no registration event.
    if (IsNewUser) {
        EventParams event = NewEvent(RegistrationEventParams);
        event.Set({{"registration_date", DateTimeUtils::GetCurrentTimeInMs()}});
        Add(std::move(event));
    }
}

// Of the last run, which could only note when it was left. One that crashed after that has no end.
void OstrelBackofficeAnalyticsController::Disconnect() {
    // Zero means that no time of leaving was noted.
    if (InitialDisconnectTS > 0) {
        EventParams event = NewEvent(DisconnectEventParams);
        // Both times are those of the leaving, not of this run, which merely reports it.
        event.Set({{"event_ts", InitialDisconnectTS},
                   {"client_ts", InitialDisconnectTS},
                   {"linked_player_id", GameServer::Instance().GetActualId()}});
        Add(std::move(event), Session::Last);
        // Forgotten once added, so that a later run does not report the same leaving again.
        engine::Preferences::Delete(DISCONNECT_TS_KEY);
    }
}

void OstrelBackofficeAnalyticsController::Connect() {
    EventParams event = NewEvent(ConnectEventParams);
    event.Set({{"mobile_connect_type_id", 1}});
    Add(std::move(event));
}

// "UTC+3", "UTC-4.5", "UTC0"
static std::string TimeZone() {
    // The offset is in seconds: 10800 gives 3 and "UTC+3", -16200 gives -4.5 and "UTC-4.5". The
    // minus comes with the number, so only the plus is written by hand.
    const double hours = engine::Clock::ZoneOffset(engine::Clock::Now()) / 3600.0;
    return std::string(hours > 0 ? "UTC+" : "UTC") + engine::NumberText(hours);
}

void OstrelBackofficeAnalyticsController::Login() {
    const bool isTest = core::Settings::Get<settings::GameSettings>().IsTest();
    EventParams event = NewEvent(LoginEventParams);
    event.Set({{"timezone", TimeZone()},
               {"device_id", AppUtils::GetDeviceId()},
               {"device_description", AppUtils::GetDeviceModel()},
               {"os_version", AppUtils::GetMobileOSVersion()},
               {"resolution", AppUtils::GetScreenResolutionString()},
               {"linked_player_id", GameServer::Instance().GetActualId()},
               {"device_advertising_id", AppUtils::GetAdvertisingId()},
               {"is_test_player", isTest ? 1 : 0}});
    event.SetAttribute(1, "bundle_ver",
                       core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt());
    Add(std::move(event));
}

void OstrelBackofficeAnalyticsController::UserProfile(const std::string& id, int social_type_id) {
    EventParams event = NewEvent(UserProfileEventParams);
    event.Set({{"user_game_id", game::GameController::GetUserInput("name")},
               {"social_id", id},
               {"social_type_id", social_type_id}});
    int slot = 0;
    // Each type takes three slots that lie three apart: the first uses 1, 4 and 7, the second 2, 5
    // and 8. The nine slots of the kind have room for three types; a fourth would write its scores
    // into slot 4, over the first one's position.
    for (const events::TournamentType type : TournamentTypes) {
        const events::TournamentPart* table = Table(type);
        const std::string name = engine::NameOf(type);
        const int position = table ? table->Position : 0;
        const bool isText = type == events::TournamentType::month;  // nobody knows why
        ++slot;
        event.SetAttribute(slot, name + "_scores", table ? table->Scores : 0);
        event.SetAttribute(slot + 3, name + "_position",
                           isText ? Json(std::to_string(position)) : Json(position));
        // Here the table's id is the name of the attribute and its value is just 0. Without a
        // table the slot keeps what NewEvent put there.
        if (table) {
            event.SetAttribute(slot + 6, table->Id, 0);
        }
    }
    Add(std::move(event));
}

}  // namespace statistics
