#pragma once

#include <optional>
#include <string>

#include "statistics/backoffice/EventParams.h"
#include "statistics/packs/BackofficeSender.h"
#include "statistics/packs/MobileBackofficeStorage.h"

namespace statistics {

// One run of the game, as the publisher's back office knows it: its events have an order, and the
// next run can add to them what it alone knows.
class BackofficeAnalytics {
public:
    static constexpr const char* SESSIONS_HISTORY_KEY = "BackofficeOstrelSessionHistoryKey";
    static constexpr const char* SESSIONS_HISTORY_EVENT_ORDER =
        "BackofficeOstrelSessionHistoryEventOrder";

    BackofficeAnalytics(const std::string& url, const std::string& authorizationToken);

    bool LogEnabled = false;  // each event stands in one more file

    void AddEvent(EventParams event);
    void AddEventPreviusSession(EventParams event);
    void SaveEvents();                                // and what the next run must know
    bool HasBegun() const { return eventCount > 0; }  // until then the next run knows the last one

    MobileBackofficeStorage& Storage() { return storage; }
    BackofficeSender& Sender() { return sender; }

private:
    void Add(EventParams event, const std::string& session, int order);
    int NextOfLastSession() const;

    MobileBackofficeStorage storage{"backofficeOstrel"};
    BackofficeSender sender{storage};
    const std::string sessionId;
    int eventCount = 0;
    int savedCount = 0;  // the preferences know of so many
    const std::string lastSessionId;
    const int lastEventOrder;           // the next one there, as far as the preferences know
    std::optional<int> lastEventCount;  // the same, once somebody had to know it
};

}  // namespace statistics
