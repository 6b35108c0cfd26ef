#include <chrono>
#include <cmath>

#include "engine/base/Clock.h"
#include "server/Command.h"
#include "server/ReadFile.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

// When live events run.
struct EventCalendar {
    struct Entry {
        REFLECTED()
        std::string id;
        std::string from;  // "2026-12-01 18:00", UTC
        double days = 0;   // 0: it never ends
        double every = 0;  // it comes again after so many days; 0: once
        int priority = 0;

        std::string Fault() const { return Start() ? "" : BadDate; }
        std::optional<double> Start() const { return ReadDate(from); }
        Json Next(double now) const;
    };

    REFLECTED()
    std::vector<Entry> entries;
};

FIELDS(EventCalendar::Entry, id, from, days, every, priority)
FIELDS(EventCalendar, entries)

constexpr double Day = 86400;

// The time that it runs now, else the next one.
Json EventCalendar::Entry::Next(double now) const {
    double start = Start().value_or(0);
    if (every > 0) {
        double over = std::floor((now - start - days * Day) / (every * Day)) + 1;
        start += std::max(over, 0.0) * every * Day;
    }
    return Json::Object({{"id", id},
                         {"priority", priority},
                         {"start", std::llround(start * 1000)},
                         {"end", days > 0 ? std::llround((start + days * Day) * 1000) : -2000}});
}

static const Command listEvents("events.list.authorize", Who::Player, [](Call&) -> Reply {
    Json events = Json::List();
    for (const auto& entry : ReadFile<EventCalendar>(Settings::Get().calendar).entries) {
        if (entry.Start()) {
            events.Add(entry.Next(static_cast<double>(engine::Clock::Now())));
        }
    }
    return events;
});

}  // namespace server
