/*
 * Switches logs and the performance monitor, opens the team window, and sets off a share, an
 * error, a hang or a fresh start on purpose. The switches work in two steps: the running object is
 * changed at once, and Store keeps the choice in the preferences. ShowSwitches goes the other way
 * and sets the toggles from the handlers and the preferences. The remaining handlers are single
 * calls into other systems, mostly followed by a message.
 */
#include <stdexcept>

#include "analytics/AnalyticsController.h"
#include "core/util/Settings.h"
#include "engine/base/Fault.h"
#include "engine/base/Preferences.h"
#include "game/save/GlobalStorageController.h"
#include "sdk/modules/SmartShareManager.h"
#include "social/teams/TeamsController.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"
#include "statistics/crashes/CrashReportController.h"
#include "statistics/maker/KorvaneBackOfficeController.h"
#include "statistics/tracker/OstrelTrackerController.h"
#include "tools/cheats/TestPopup.h"
#include "tools/cheats/UIPerformanceMonitorWindow.h"
#include "tools/testing/NewPlayer.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using analytics::AnalyticsController;
using statistics::KorvaneBackOfficeController;
using statistics::OstrelBackofficeAnalyticsController;
using statistics::OstrelTrackerController;

METHODS(TestPopup, SetKorvaneLogs, SetOstrelLogs, OpenPerformanceMonitor, OpenTeams, ShareLink,
        SendLogException, StartANR, NewGame, ClearKey)

// --- switches. They answer clicks, so showing how things stand changes nothing.

static constexpr const char* MonitorKey = "PerformanceMonitor";

// Copies the handler's state to the toggle. The lambda holds the toggle by reference, so it must
// run while the toggle lives.
template <class Handler>
static void Show(engine::Toggle& toggle) {
    AnalyticsController::Call<Handler>(
        [&toggle](const Handler& handler) { toggle.SetOn(handler.LogEnable); });
}

template <class Handler>
static void SetLogs(bool on) {
    AnalyticsController::Call<Handler>([on](Handler& handler) { handler.LogEnable = on; });
}

// Preferences take whole numbers, so on is kept as 1 and off as 0; ShowSwitches compares the
// monitor's value with 1.
static void Store(const char* key, bool on) {
    engine::Preferences::SetWhole(key, on ? 1 : 0);
    engine::Preferences::FlushSoon();
}

void TestPopup::ShowSwitches() {
    Show<KorvaneBackOfficeController>(*KorvaneLogsToggle);
    Show<OstrelBackofficeAnalyticsController>(*OstrelLogsToggle);
    PerfToggle->SetOn(engine::Preferences::GetWhole(MonitorKey) == 1);
}

void TestPopup::SetKorvaneLogs() {
    SetLogs<KorvaneBackOfficeController>(KorvaneLogsToggle->IsOn());
    Store(KorvaneBackOfficeController::LogsKey, KorvaneLogsToggle->IsOn());
}

void TestPopup::SetOstrelLogs() {
    // One toggle drives two handlers. ShowSwitches reads only the first of them, so both must be
    // given the same value here.
    SetLogs<OstrelBackofficeAnalyticsController>(OstrelLogsToggle->IsOn());
    SetLogs<OstrelTrackerController>(OstrelLogsToggle->IsOn());
    // The key belongs to PublisherHandler, not to either of the handlers above; one stored value
    // serves for the pair.
    Store(statistics::PublisherHandler::LogsKey, OstrelLogsToggle->IsOn());
}

// The window manager opens it again at the next start.
void TestPopup::OpenPerformanceMonitor() {
    auto& monitor = *ui::Window<UIPerformanceMonitorWindow>();
    PerfToggle->IsOn() ? monitor.OpenWindow() : monitor.CloseWindow();
    // Stored after the window has been opened or closed, from the same toggle, so the next start
    // agrees with what is seen now.
    Store(MonitorKey, PerfToggle->IsOn());
}

// --- teams

void TestPopup::OpenTeams() {
    // The team decides which window opens: its own for a member, the other for a player without
    // one. The popup is closed first, so it doesn't lie over the new window.
    const bool hasTeam = social::TeamsController::Instance().CurrentTeam();
    ClosePopupAccepted();
    ui::UIMainController::FindWindow(hasTeam ? "TeamWindow" : "TeamInfoPopup")->OpenWindow();
}

// --- tests of what the system does for the game

void TestPopup::ShareLink() {
    // The answer may come after this popup is gone. The callback therefore holds a Ref and tests
    // it before it calls Say.
    sdk::SmartShareManager::ShareShortLink(
        "BODY",
        {.title = "My title",
         .imageUrl = "https://example.com/test.png",
         .description = "My description"},
        [self = engine::Ref(this)](bool isShared) {
            if (self) {
                self->Say(isShared ? "The link was shared." : "There is no link to share.");
            }
        });
}

void TestPopup::SendLogException() {
    // The error is thrown inside Try, which has to catch it: otherwise the message below would
    // never be reached.
    engine::Try("A tester", [] { throw std::runtime_error("---TEST ERROR---"); });
    Say("An error is in the log, and reported.");
}

void TestPopup::StartANR() {
    constexpr int Seconds = 60;
    core::Settings::Get<statistics::CrashReportController>().LaunchANR(Seconds);
}

// --- a new beginning

void TestPopup::NewGame() {
    // Said before Begin, because by then the game is ending and it would be too late for a
    // message.
    Say("The game ends, and the next start is that of a new player.");
    NewPlayer::Begin();
}

void TestPopup::ClearKey() {
    game::DeviceSaves().ClearKeyChain();
    Say("This device has forgotten its keys to the game server.");
}

}  // namespace tools
