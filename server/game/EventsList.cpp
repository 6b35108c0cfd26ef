#include <algorithm>
#include <chrono>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/FindIn.h"
#include "server/Command.h"
#include "server/ReadFile.h"
#include "server/Settings.h"
#include "server/game/EventWeeks.h"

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
        double away = 0;   // or for who was away for so many days, from the return on
        int priority = 0;

        std::string Fault() const { return away > 0 || Start() ? "" : BadDate; }
        std::optional<double> Start() const { return ReadDate(from); }
        Json Next(double now) const;
        Json From(double start) const;
    };

    REFLECTED()
    std::vector<Entry> entries;
};

FIELDS(EventCalendar::Entry, id, from, days, every, away, priority)
FIELDS(EventCalendar, entries)

using engine::Clock::Day;

// The time that it runs now, else the next one.
Json EventCalendar::Entry::Next(double now) const {
    double start = Start().value_or(0);
    if (every > 0) {
        double over = std::floor((now - start - days * Day) / (every * Day)) + 1;
        start += std::max(over, 0.0) * every * Day;
    }
    return From(start);
}

Json EventCalendar::Entry::From(double start) const {
    return Json::Object({{"id", id},
                         {"priority", priority},
                         {"start", std::llround(start * 1000)},
                         {"end", days > 0 ? std::llround((start + days * Day) * 1000) : -2000}});
}

// The game asks at each start, and when the player comes back to it. `back` is when that was after
// the last absence for which an event comes: a short one doesn't end the welcome after a long one.
static Json NoteVisit(const Call& call, const EventCalendar& calendar, std::int64_t now) {
    engine::Database& book = *call.book;
    const std::int64_t player = call.player->id;
    book.Run("INSERT OR IGNORE INTO player_visits VALUES (?, ?, 0, 0)", {player, now});
    const auto visit = [&] {
        return book.First("SELECT * FROM player_visits WHERE player = ?", {player});
    };
    const std::int64_t days = (now - visit()["last"].Whole()) / Day;
    const bool isLong = std::ranges::any_of(calendar.entries, [days](const auto& entry) {
        return entry.away > 0 && static_cast<double>(days) >= entry.away;
    });
    if (isLong) {
        book.Run("UPDATE player_visits SET back = ?, days_away = ? WHERE player = ?",
                 {now, days, player});
    }
    book.Run("UPDATE player_visits SET last = ? WHERE player = ?", {now, player});
    return visit();
}

// A date that a person wrote goes before them.
static void AddWeeks(Json& events, const Call& call, const EventCalendar& calendar,
                     std::int64_t now) {
    const auto weeks =
        ReadFile<EventWeeks>(Settings::Get().calendar.parent_path() / "EventWeeks.txt");
    for (const EventWeeks::Run& run : weeks.RunsAt(now, EventWeeks::Founded(*call.book, now))) {
        if (!engine::FindIn(calendar.entries, run.id, &EventCalendar::Entry::id)) {
            events.Add(Json::Object({{"id", run.id},
                                     {"priority", run.priority},
                                     {"start", run.start * 1000},
                                     {"end", run.end * 1000}}));
        }
    }
}

static const Command listEvents("events.list.authorize", Who::Player, [](Call& call) -> Reply {
    const std::int64_t now = engine::Clock::Now();
    const auto calendar = ReadFile<EventCalendar>(Settings::Get().calendar);
    const Json visit = NoteVisit(call, calendar, now);
    Json events = Json::List();
    for (const auto& entry : calendar.entries) {
        if (entry.away > 0) {
            if (static_cast<double>(visit["days_away"].Whole()) >= entry.away) {
                events.Add(entry.From(static_cast<double>(visit["back"].Whole())));
            }
        } else if (entry.Start()) {
            events.Add(entry.Next(static_cast<double>(now)));
        }
    }
    AddWeeks(events, call, calendar, now);
    return events;
});

}  // namespace server
