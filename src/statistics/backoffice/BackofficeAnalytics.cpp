/*
 * Numbers the events of one run, stores them and prepares the requests that send them. New events
 * get this run's session id and a rising order, while the preferences note both for the next run.
 * That run can then continue the old session's numbering through AddEventPreviusSession.
 */
#include "statistics/backoffice/BackofficeAnalytics.h"

#include <algorithm>
#include <random>
#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "statistics/backoffice/BackofficeAnswer.h"

namespace statistics {

namespace Preferences = engine::Preferences;
using engine::Json;

// The game's own chance plays the same with and without statistics.
static std::string GetRandomString(int length) {
    constexpr std::string_view Letters =
        "ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz0123456789";
    std::random_device chance;
    // The distribution includes its upper bound, hence the minus one.
    std::uniform_int_distribution<std::size_t> letter(0, Letters.size() - 1);
    std::string text;
    std::generate_n(std::back_inserter(text), length, [&] { return Letters[letter(chance)]; });
    return text;
}

// The last session's id and order are read here, before the first AddEvent overwrites those keys
// with this run's.
BackofficeAnalytics::BackofficeAnalytics(const std::string& url,
                                         const std::string& authorizationToken)
    : sessionId(GetRandomString(100)),
      lastSessionId(Preferences::GetText(SESSIONS_HISTORY_KEY)),
      lastEventOrder(static_cast<int>(Preferences::GetWhole(SESSIONS_HISTORY_EVENT_ORDER))) {
    // Url and token are captured by value, because the function is called long after the
    // constructor's arguments are gone.
    sender.To = [url, authorizationToken](const BackofficeSender::Pack&) {
        return engine::HttpRequest{.url = url,
                                   .headers = {"authorization: Bearer " + authorizationToken,
                                               "Accept: application/json, text/plain, */*",
                                               "Content-type: application/json"}};
    };
    sender.WhenAnswered = &ReportBackofficeAnswer;
}

void BackofficeAnalytics::Add(EventParams event, const std::string& session, int order) {
    event.Set({{"session_id", session}, {"event_order", order}});
    if (LogEnabled) {
        storage.SaveLog(event.json);
    }
    // The record is filed under this run's id even when the event itself names the last session.
    storage.AddRecord(sessionId, std::move(event.json));
}

void BackofficeAnalytics::AddEvent(EventParams event) {
    Add(std::move(event), sessionId, ++eventCount);
    Preferences::SetText(SESSIONS_HISTORY_KEY, sessionId);
    // Stores the next free order, not the last used: after the first event, which has order 1, it
    // is 2.
    Preferences::SetWhole(SESSIONS_HISTORY_EVENT_ORDER, eventCount + 1);
    if (eventCount == 1) {
        Preferences::FlushSoon();  // the next run adds to this one, however it ends
    }
}

// A game that was killed had no time to tell the preferences of its last events.
int BackofficeAnalytics::NextOfLastSession() const {
    // If the preferences say 5 but an event of that session with order 7 was left behind, the
    // result is 8.
    int next = lastEventOrder;
    for (const Json& event : storage.LeftBehind()) {
        if (event["session_id"].Text() == lastSessionId) {
            next = std::max(next, static_cast<int>(event["event_order"].Whole()) + 1);
        }
    }
    return next;
}

void BackofficeAnalytics::AddEventPreviusSession(EventParams event) {
    // Worked out once, then counted on in memory, so several late events get different orders.
    if (!lastEventCount) {
        lastEventCount = NextOfLastSession();
    }
    if (LogEnabled) {
        engine::Log::Info("LAST SESSION ID{0}", lastSessionId);
    }
    Add(std::move(event), lastSessionId, (*lastEventCount)++);
}

void BackofficeAnalytics::SaveEvents() {
    storage.SaveEvents();
    // The exchange notes the new count and returns the old one, so the preferences are flushed
    // only if events came since the last save.
    if (std::exchange(savedCount, eventCount) != eventCount) {
        Preferences::FlushSoon();
    }
}

}  // namespace statistics
